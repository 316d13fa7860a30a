import { type CalendarSystem, isLunar } from "../../../dates/calendar_system";

const years = Array.from({ length: 144 }, (_, place) => 1356 + place);

/** The lunar years to choose from; those of other calendars are typed. */
export const lunarYears = (system: CalendarSystem): readonly number[] | undefined =>
  isLunar(system) ? years : undefined;
