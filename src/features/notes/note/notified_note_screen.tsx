import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { findNote } from "../data/note_store";
import { NoteScreen } from "./note_screen";

/** The note that a notification was about. */
export function NotifiedNoteScreen({ args: { id } }: { args: { readonly id: number } }) {
  const holder = useHolder(() => new RequestHolder(() => findNote(id)));
  return (
    <LoadedView holder={holder}>
      {(note) =>
        note ? (
          <NoteScreen args={note} />
        ) : (
          <Screen title={text("edit_note")}>
            <EmptyView icon="cross_circle" iconColor="var(--error-red)" message={text("note_deleted")} />
          </Screen>
        )
      }
    </LoadedView>
  );
}
