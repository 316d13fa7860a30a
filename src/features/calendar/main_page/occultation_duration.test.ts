import { expect, it } from "vitest";
import { occultationDuration, splitIntoLunarYearsMonthsDays } from "./occultation_duration";

it.each([
  [354, [1, 0, 0]],
  [355, [1, 0, 1]],
  [59, [0, 2, 0]],
  [708, [1, 11, 29]],
  [709, [2, 0, 0]],
])("%i days are as many lunar years, months and days as %j", (days, span) => {
  expect(Object.values(splitIntoLunarYearsMonthsDays(days))).toEqual(span);
});

it("counts from the day on which the occultation began", () => {
  expect(occultationDuration({ year: 260, month: 3, day: 9 })).toEqual({ years: 0, months: 0, days: 1 });
  expect(occultationDuration({ year: 1447, month: 3, day: 8 }).years).toBe(1187);
});
