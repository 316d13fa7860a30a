import { afterEach, describe, expect, it } from "vitest";
import { loadLanguage } from "../../l10n/language";
import { appendQueryParametersToUri, buildApiUrl, type QueryParameters } from "./api_url";

describe("buildApiUrl", () => {
  afterEach(() => loadLanguage("fa"));

  it("names the language by its number, but not Persian", async () => {
    expect(buildApiUrl("a/", { lang: true })).toBe("http://localhost/v1/a/");
    await loadLanguage("ar");
    expect(buildApiUrl("a/", { lang: true })).toBe("http://localhost/v1/a/?lang=1");
    expect([buildApiUrl("a/"), buildApiUrl("/api/a/")]).toEqual([
      "http://localhost/v1/a/",
      "http://localhost/api/a/",
    ]);
  });
});

describe("appendQueryParametersToUri", () => {
  it.each<[string, QueryParameters, string]>([
    ["", { a: [1, 2], b: null, c: [], d: false }, "?a=1&a=2&d=false"],
    ["?a=1&b=2", { c: 3, a: 9 }, "?a=9&b=2&c=3"],
    ["?a=1&a=2", { b: 3 }, "?a=1&a=2&b=3"],
    ["?", {}, ""],
    ["", { q: "x&portal_id=5#+%41/ب ج" }, "?q=x%26portal_id%3D5%23%2B%2541/%D8%A8%20%D8%AC"],
  ])("adds to %j the parameters %j", (query, parameters, expected) => {
    expect(appendQueryParametersToUri(`https://host/p${query}`, parameters)).toBe(
      `https://host/p${expected}`,
    );
  });
});
