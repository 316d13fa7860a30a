import { expect, it } from "vitest";
import { startTestSession } from "../../service/start_test_session";
import { appVersionInfo } from "../core/build_settings";
import { checkAppUpdate } from "./update_check";

const link = "https://example.org/app";
const { build } = appVersionInfo;
const newer = String(build + 1);

it.each<[data: object, update: Awaited<ReturnType<typeof checkAppUpdate>>]>([
  [
    { version: newer, link, require_for: null },
    { link, forced: false },
  ],
  [
    { version: newer, link, require_for: build },
    { link, forced: true },
  ],
  [
    { version: newer, require_for: build - 1 },
    { link: undefined, forced: false },
  ],
  [{ version: String(build), link, require_for: build + 9 }, undefined],
  [{ version: "soon", link, require_for: build }, undefined],
])("makes of %o the offer %o", async (data, update) => {
  await startTestSession({}, () => Response.json({ data }));
  expect(await checkAppUpdate()).toEqual(update);
});

it("keeps the address for error reports as long as the service names one", async () => {
  const answers = [{ sentry_token: "https://reports.example/1" }, {}];
  const { settings } = await startTestSession({}, () => Response.json({ data: answers.shift() }));
  await checkAppUpdate();
  expect(settings.get("SENTRY_TOKEN")).toBe("https://reports.example/1");
  await checkAppUpdate();
  expect(settings.has("SENTRY_TOKEN")).toBe(false);
});
