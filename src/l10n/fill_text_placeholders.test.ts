import { expect, it } from "vitest";
import { fillTextPlaceholders } from "./fill_text_placeholders";

it.each([
  ["{0}: {1} {0}", ["الف", 2], "الف: 2 الف"],
  ["{0} {1} {2}", ["الف", null], "الف null {2}"],
  ["{1}{10}", "abcdefghijk".split(""), "bk"],
  ["سوره {#} ({0})", 2, "سوره 2 ({0})"],
  ["{#}", "$&", "$&"],
])("fills %s", (template, values, filled) => {
  expect(fillTextPlaceholders(template, values)).toBe(filled);
});
