import { useEffect } from "react";
import { text } from "../../../l10n/texts";
import { Tabs } from "../../../ui/inputs/tabs";
import { FoundNotes } from "../notes_list/found_notes";
import { FoundReminders } from "../reminder_list/found_reminders";
import { SearchScreen } from "../search_screen";
import { syncNotesAndReminders } from "../sync/start_sync";

/** Those of the user's other phones come while it is open. */
export function NotesRemindersSearchScreen() {
  useEffect(() => {
    void syncNotesAndReminders(true);
    return () => void syncNotesAndReminders(true);
  }, []);
  return (
    <SearchScreen title={text("search_in_notes_reminders")}>
      {(wanted) => (
        <Tabs
          inset={22}
          tabs={[
            { title: text("notes"), content: wanted && <FoundNotes key={wanted} wanted={wanted} /> },
            { title: text("reminders"), content: wanted && <FoundReminders key={wanted} wanted={wanted} /> },
          ]}
        />
      )}
    </SearchScreen>
  );
}
