import { useState } from "react";
import type { CalendarDate } from "../../../dates/calendar_date";
import { text } from "../../../l10n/texts";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { useRoute } from "../../../ui/screen/route_context";
import { AbstinenceCalendarView } from "../month_view/abstinence_calendar_view";

/** What the user has confirmed, which may be no day at all. */
interface StartDay {
  readonly day?: CalendarDate;
}

/** Lets the user choose the first of his forty days, from tomorrow on. Gives nothing when he leaves it. */
export const showStartDayDialog = (): Promise<StartDay | undefined> =>
  showAppDialog<StartDay>(() => <StartDayDialog />).closed;

function StartDayDialog() {
  const dialog = useRoute<StartDay>();
  const [day, setDay] = useState<CalendarDate>();
  return (
    <TitledDialog
      title={text("select_start_time")}
      icon="calendar"
      actionLabel={text("confirm")}
      onAction={() => dialog.close({ day })}
    >
      <AbstinenceCalendarView start={day} onStart={setDay} />
    </TitledDialog>
  );
}
