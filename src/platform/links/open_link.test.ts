import { expect, test, vi } from "vitest";
import { saveFile } from "../files/save_file";
import { openLink } from "./open_link";

vi.mock("../files/save_file", () => ({ saveFile: vi.fn() }));

test.each([
  ["https://www.example.org/a", "page"],
  ["https://app.example/", "page"],
  ["https://app.example/stand-in/uploads/x.html", "file"],
  ["https://app.example/application/..%2f..%2fuploads/x.html", "file"],
  ["mailto:a@example.org", "phone"],
  ["tel:+982112345", "phone"],
  ["javascript:alert(1)", undefined],
  ["blob:https://app.example/1", undefined],
  ["no address", undefined],
])("%s, which somebody has written, opens as %s", (address, expected) => {
  const open = vi.fn();
  const location = { origin: "https://app.example", href: "" };
  vi.stubGlobal("window", { open });
  vi.stubGlobal("location", location);
  vi.mocked(saveFile).mockClear();

  expect(openLink(address)).toBe(expected !== undefined);
  const opened = {
    page: open.mock.calls.length,
    file: vi.mocked(saveFile).mock.calls.length,
    phone: location.href ? 1 : 0,
  };
  expect(opened).toEqual({ page: 0, file: 0, phone: 0, ...(expected && { [expected]: 1 }) });
});

test.each([
  ["takes the place of the app in a view without windows", "browser", 1],
  ["leaves the app on the home screen alone", "standalone", 0],
])("a page %s", (_case, displayMode, times) => {
  const location = { origin: "https://app.example", assign: vi.fn() };
  vi.stubGlobal("window", { open: () => null });
  vi.stubGlobal("location", location);
  vi.stubGlobal("matchMedia", (query: string) => ({ matches: query.includes(displayMode) }));
  expect(openLink("https://www.example.org/a")).toBe(true);
  expect(location.assign).toHaveBeenCalledTimes(times);
});
