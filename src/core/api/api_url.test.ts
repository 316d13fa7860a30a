import { afterEach, describe, expect, it } from "vitest";
import { loadLanguage } from "../../l10n/language";
import { doubtApiGroup, pushDeviceApiGroup } from "./api_groups";
import {
  appendQueryParametersToUri,
  buildApiUriWithLang,
  buildApiUrl,
  type QueryParameters,
} from "./api_url";

describe("buildApiUrl", () => {
  it.each([
    [doubtApiGroup, "doubt/doubtApi/getDoubts/", "/v1/doubt/doubtApi/getDoubts/"],
    [doubtApiGroup, "/doubt/doubtApi/getDoubts", "/v1/doubt/doubtApi/getDoubts"],
    [pushDeviceApiGroup, "/api/fireBase/addDevice/", "/api/fireBase/addDevice/"],
    [{ segment: "api/" } as const, "/user/logout/", "/api/user/logout/"],
  ])("joins the segment of %o and %s without doubled slashes", (group, path, expected) => {
    expect(buildApiUrl(group, path)).toBe(`http://localhost${expected}`);
  });
});

describe("buildApiUriWithLang", () => {
  afterEach(() => loadLanguage("fa"));

  it("names the language by its number, but not Persian", async () => {
    expect(buildApiUriWithLang("v1/a/")).toBe("http://localhost/v1/a/");
    await loadLanguage("ar");
    expect(buildApiUriWithLang("/v1/a/?portal_id=7")).toBe("http://localhost/v1/a/?portal_id=7&lang=1");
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
