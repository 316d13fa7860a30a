import { beforeEach, expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { reportZoneError, setUpErrorReporting } from "./error_reporting";

const send = vi.fn<typeof fetch>(async () => new Response());

beforeEach(() => {
  send.mockClear();
  vi.stubGlobal("fetch", send);
});

it("reports an error with the ids of the user and the device, and nothing else about them", async () => {
  const user = JSON.stringify({
    id: 7,
    name: "مریم",
    email: "m@example.org",
    phoneNumber: "0912",
    city_name: "قم",
  });
  await startTestSession({ SENTRY_TOKEN: "https://reports.example/1", user, device_id: "d" });
  setUpErrorReporting();
  reportZoneError(new Error("broken"));
  const [address, request] = send.mock.calls[0]!;
  expect(String(address)).toBe("https://reports.example/1");
  const { stack, time, ...report } = JSON.parse(String(request?.body));
  expect(report).toEqual({
    message: "Error: broken",
    environment: "Production",
    version: "2.2.9",
    build: 61,
    userId: 7,
    deviceId: "d",
  });
});

it.each<Record<string, string>>([
  {},
  { SENTRY_TOKEN: "http://reports.example/1" },
  { SENTRY_TOKEN: "nonsense" },
])("reports nothing with the settings %j", async (settings) => {
  await startTestSession(settings);
  setUpErrorReporting();
  reportZoneError(new Error("broken"));
  expect(send).not.toHaveBeenCalled();
});
