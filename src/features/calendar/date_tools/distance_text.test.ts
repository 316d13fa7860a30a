import { expect, it } from "vitest";
import { addDaysToCalendarDate } from "../../../dates/add_to_calendar_date";
import { initCalendarDate } from "../../../dates/calendar_date";
import { distanceText } from "./distance_text";

it.each([
  [0, "بدون فاصله", "بدون فاصله"],
  [1, "1 روز", "1 روز"],
  [30, "1 ماه", "30 روز"],
  [45, "1 ماه و 15 روز", "45 روز"],
  [1000, "2 سال و 8 ماه و 26 روز", "1000 روز"],
])("%i days are %s in the solar calendar and %s in the lunar one", (days, solar, lunar) => {
  const texts = [initCalendarDate("Shamsi", 1405, 1, 1), initCalendarDate("Hijri", 1447, 1, 1)].map((start) =>
    distanceText(start, addDaysToCalendarDate(start, days)),
  );
  expect(texts).toEqual([solar, lunar]);
});
