import { LoadedView } from "../../../ui/feedback/loaded_view";
import { searchNotes } from "../data/note_store";
import { useLiveRows } from "../data/use_live_rows";
import { Results } from "../results";
import { NoteResults } from "./note_results";
import { notePlaceholders } from "./notes_list_screen";

/** The notes that hold a text. Another text needs another `key`. */
export function FoundNotes({ wanted }: { wanted: string }) {
  const notes = useLiveRows(() => searchNotes(wanted));
  return (
    <LoadedView holder={notes} placeholder={notePlaceholders}>
      {(found) => (
        <Results wanted={wanted} count={found.length}>
          <NoteResults notes={found} />
        </Results>
      )}
    </LoadedView>
  );
}
