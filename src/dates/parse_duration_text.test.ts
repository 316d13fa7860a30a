/*
 * Checks that two parts read as hours and minutes, four as 0, and non-numbers as undefined.
 */
import { expect, it } from "vitest";
import { parseDurationText } from "./parse_duration_text";

it.each([
  ["1:30:00", 5400],
  ["1:30", 5400],
  ["0:45:30", 2730],
  ["90", 90],
  ["1:2:3:4", 0],
  ["1:x", undefined],
  ["", undefined],
])("reads %s", (text, seconds) => expect(parseDurationText(text)).toBe(seconds));
