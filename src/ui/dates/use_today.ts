import { useEffect, useState } from "react";
import type { CalendarDate } from "../../dates/calendar_date";
import { todayInUserCalendar } from "../../dates/calendar_date_time";
import { onNewDay } from "./on_new_day";

/** The day that it is, also after midnight and after a night out of sight. */
export function useToday(): CalendarDate {
  const [today, setToday] = useState(todayInUserCalendar);
  useEffect(() => onNewDay(() => setToday(todayInUserCalendar())), []);
  return today;
}
