import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { CreateButton } from "../../../ui/controls/create_button";
import { IconButton } from "../../../ui/controls/icon_button";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Screen } from "../../../ui/screen/screen";
import { useHolderState } from "../../../ui/screen/use_holder";
import { listNotes } from "../data/note_store";
import { useLiveRows } from "../data/use_live_rows";
import { NoteResults } from "./note_results";

export const notePlaceholders = (
  <Repeat count={6} gap={10} inset={22}>
    <Placeholder shape="comment" />
  </Repeat>
);

/** More notes than can be in view at once. */
const fillsScreen = 20;

export function NotesListScreen() {
  const notes = useLiveRows(
    () => listNotes(),
    () => listNotes(fillsScreen),
  );
  const state = useHolderState(notes);
  const hasNotes = state.status === "success" && state.data.length > 0;
  return (
    <Screen
      title={text("list_of_notes")}
      actions={
        hasNotes && (
          <IconButton
            icon="search"
            size={24}
            label={text("search_note")}
            onPress={() => pushScreenRoute("NotesSearchScreen")}
          />
        )
      }
      footer={<CreateButton label={text("new_note")} onPress={() => pushScreenRoute("NewNoteScreen")} />}
    >
      <LoadedView holder={notes} placeholder={notePlaceholders}>
        {(found) =>
          found.length > 0 ? <NoteResults notes={found} /> : <EmptyView message={text("not_exist_note")} />
        }
      </LoadedView>
    </Screen>
  );
}
