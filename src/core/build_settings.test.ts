import { expect, it } from "vitest";
import { originOfHost } from "./build_settings";

it.each([
  ["api.example.org", "https://api.example.org"],
  ["localhost.example.org", "https://localhost.example.org"],
  ["127.example.org", "https://127.example.org"],
  ["localhost:5174", "http://localhost:5174"],
  ["127.0.0.1:80", "http://127.0.0.1"],
  ["[::1]:5174", "http://[::1]:5174"],
])("reaches the host %s at %s", (host, origin) => {
  expect(originOfHost(host)).toBe(origin);
});
