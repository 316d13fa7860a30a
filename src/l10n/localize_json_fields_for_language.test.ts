import { afterEach, expect, it } from "vitest";
import { loadLanguage } from "./language";
import {
  type LocalizeFieldsOptions,
  localizeJsonFieldsForLanguage,
} from "./localize_json_fields_for_language";
import { localizedMapValue } from "./localized_map_value";
import { text } from "./texts";

afterEach(() => loadLanguage("fa"));

const city = { id: 3, name: "قم", enName: "Qom", urName: null, englishText: "A city" };

it("hands a record back as it is in Persian", () => {
  expect(localizeJsonFieldsForLanguage({ name: "{key}Name" }, city)).toBe(city);
  expect(localizedMapValue(city, "name")).toBe("قم");
});

it.each<[string, string, LocalizeFieldsOptions, string]>([
  ["en", "{key}Name", {}, "Qom"],
  ["en", "{key}Text", { useEnglishLanguageName: true }, "A city"],
  ["en", "{key}Name", { skipLanguages: ["en"], missingText: "-" }, "-"],
  ["ur", "{key}Name", {}, ""],
  ["ur", "{key}Name", { keepOwnValueWhenMissing: true }, "قم"],
])("takes the name in %s by %s with %o", async (code, template, options, name) => {
  await loadLanguage(code);
  expect(localizeJsonFieldsForLanguage({ name: template }, city, options)).toEqual({ ...city, name });
});

it("reads one field in the language in use, or says that it is not translated", async () => {
  await loadLanguage("en");
  expect(localizedMapValue(city, "name")).toBe("Qom");
  expect(localizedMapValue({ name: "قم" }, "name")).toBe(text("no_translate"));
  expect(localizedMapValue({ name: null }, "name")).toBeUndefined();
  expect(() => localizedMapValue({ enName: 5 }, "name")).toThrow(TypeError);
});
