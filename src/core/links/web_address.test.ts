import { afterAll, expect, test } from "vitest";
import { buildSettings } from "../build_settings";
import { webAddress } from "./web_address";

const { apiOrigin } = buildSettings;
buildSettings.apiOrigin = "https://api.example.org";
afterAll(() => {
  buildSettings.apiOrigin = apiOrigin;
});

test.each([
  ["/uploads/a.jpg", "https://api.example.org/uploads/a.jpg"],
  ["uploads/عکس ۱.jpg", "https://api.example.org/uploads/%D8%B9%DA%A9%D8%B3%20%DB%B1.jpg"],
  ["//files.example.org/a.jpg", "https://files.example.org/a.jpg"],
  ["www.example.org/a", "https://www.example.org/a"],
  ["class.example.org/1", "https://class.example.org/1"],
  ["example.ir", "https://example.ir"],
  ["example.org:8080/a", "https://example.org:8080/a"],
  ["v1.2/a.jpg", "https://api.example.org/v1.2/a.jpg"],
  ["files.old/a.jpg", "https://api.example.org/files.old/a.jpg"],
  ["index.php/a.jpg", "https://api.example.org/index.php/a.jpg"],
  ["a.jpg", "https://api.example.org/a.jpg"],
  ["http://api.example.org/عکس.jpg", "https://api.example.org/عکس.jpg"],
  ["http://files.example.org/عکس.jpg", "http://files.example.org/عکس.jpg"],
  ["javascript:alert(1)", undefined],
  ["file:///a.jpg", undefined],
  ["http://", undefined],
  ["ندارد", undefined],
  [undefined, undefined],
])("%s stands for %s", (written, address) => {
  expect(webAddress(written)).toBe(address);
});
