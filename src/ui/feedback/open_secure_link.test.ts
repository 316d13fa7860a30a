import { expect, it, vi } from "vitest";
import { openSecureLink } from "./open_secure_link";

it.each([
  ["https://bank.example/pay?id=1", true],
  ["http://localhost/stand-in/payments/1", true],
  ["http://bank.example/pay", false],
  ["blob:http://localhost/1", false],
  ["javascript:alert(1)", false],
  ["", false],
  [undefined, false],
])("opens %s: %s", (address, opens) => {
  const open = vi.fn(() => ({}));
  vi.stubGlobal("window", { open });
  vi.stubGlobal("navigator", { userActivation: { isActive: true } });
  expect(openSecureLink(address)).toBe(opens);
  expect(open.mock.calls.map(([url]: unknown[]) => String(url))).toEqual(opens ? [address] : []);
});
