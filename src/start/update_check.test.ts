import { expect, it } from "vitest";
import { startTestSession } from "../../service/start_test_session";
import { checkAppUpdate } from "./update_check";

const link = "https://example.org/app";

it.each<[data: object, update: Awaited<ReturnType<typeof checkAppUpdate>>]>([
  [
    { version: "62", link, require_for: null },
    { link, forced: false },
  ],
  [
    { version: "62", link, require_for: 61 },
    { link, forced: true },
  ],
  [
    { version: "62", require_for: 60 },
    { link: undefined, forced: false },
  ],
  [{ version: "61", link, require_for: 70 }, undefined],
  [{ version: "soon", link, require_for: 61 }, undefined],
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
