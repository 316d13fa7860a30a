import { text } from "../../../l10n/texts";
import { SearchScreen } from "../search_screen";
import { FoundNotes } from "./found_notes";

export const NotesSearchScreen = () => (
  <SearchScreen title={text("search_note")}>
    {(wanted) => wanted && <FoundNotes key={wanted} wanted={wanted} />}
  </SearchScreen>
);
