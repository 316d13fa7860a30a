import { expect, it } from "vitest";
import { withoutEnds } from "./searchable_text";

it.each([
  ["«دعای ندبه».", "دعای ندبه"],
  ["«دعای ندبه» چیست؟", "«دعای ندبه» چیست"],
  ["«دعای ندبه", "دعای ندبه"],
  ["امام علی (ع). ", "امام علی (ع)"],
])("looks for %s as %s", (typed, words) => {
  expect(withoutEnds(typed)).toBe(words);
});
