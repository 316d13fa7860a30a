import { expect, test } from "vitest";
import { parseAzanAlarm } from "./azan_alarm";

test.each([
  [
    { type: "morning", azanTime: "morning", city: "تهران", title: "x" },
    { type: "morningAzan", title: "اذان صبح به افق", city: "تهران", minutesLeft: 0 },
  ],
  [
    { type: "pre", azanTime: "noon_pre", city: "قم", time: "10" },
    { type: "reminder", title: "دقیقه تا اذان ظهر", city: "قم", minutesLeft: 10 },
  ],
  [
    { type: "night", title: "اذان", time: "soon" },
    { type: "nightAzan", title: "اذان", city: "", minutesLeft: 0 },
  ],
  [{ type: "other", city: "قم" }, undefined],
])("the alarm %o is read", (data, alarm) => {
  expect(parseAzanAlarm(JSON.stringify(data))).toEqual(alarm);
});

test("damaged data opens nothing", () => {
  expect(parseAzanAlarm("{")).toBeUndefined();
});
