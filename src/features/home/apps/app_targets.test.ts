import { expect, it } from "vitest";
import { parseHexColor, shortcutIdOf } from "../records/home_app";
import { findAppTarget } from "./app_targets";

it.each([
  ["app://tools/calendar", "CalendarMainScreen"],
  ["velmor://islamic/islamic/special_ prayer", "PrayerCollectionScreen"],
  ["x://school/pack?from=banner", "ContentTypeListScreen"],
  ["x://tools/calendar/", undefined],
  ["x://tools/Calendar", undefined],
  ["x://constructor", undefined],
  ["", undefined],
])("opens for %o the screen %s", (link, screen) => {
  const app = { id: 1, weight: 1, title: "", icon: "", link };
  expect(findAppTarget(app)).toEqual(screen && expect.objectContaining({ screen }));
});

it("reads the service's colours, with the opacity in front", () => {
  expect(["#1DC2BE", "#80FF0000", "red", "#12"].map(parseHexColor)).toEqual([
    "#1DC2BE",
    "#FF000080",
    undefined,
    undefined,
  ]);
});

it("names a shortcut by the link's path, without its host", () => {
  const app = { id: 1, weight: 1, title: "", icon: "", link: "x://tools/tools/notes_and_reminders" };
  expect(shortcutIdOf(app)).toBe("tools-notes_and_reminders_shortcut");
});
