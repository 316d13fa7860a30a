import { beforeEach, expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { appVersionInfo } from "../build_settings";
import { Navigator } from "../navigation/navigator";
import { serviceRegistry } from "../registry/service_registry";
import { sendErrorReport } from "./error_reporting";
import { setUpErrorReporting } from "./set_up_error_reporting";

const send = vi.fn<typeof fetch>(async () => new Response());

beforeEach(() => {
  send.mockClear();
  vi.stubGlobal("fetch", send);
});

async function start(settings: Record<string, string>) {
  await startTestSession(settings);
  const history = {
    depth: 0,
    push() {},
    go() {},
    letLeave() {},
    onMoved: () => () => {},
    onTap: () => () => {},
  };
  serviceRegistry.registerInstanceIfAbsent(Navigator, new Navigator(history)).open("screen", "MainPage", 0);
}

it("reports errors, also those of before, with the ids of the user and the device and nothing else of them", async () => {
  const user = { id: 7, name: "مریم", email: "m@example.org", phoneNumber: "0912", city_name: "قم" };
  sendErrorReport(new Error("early"));
  await start({ SENTRY_TOKEN: "https://key@reports.example/3", user: JSON.stringify(user), device_id: "d" });
  await setUpErrorReporting();
  sendErrorReport(new Error("late"));
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(2));
  const reports = send.mock.calls.map(([address, request]) => {
    expect(String(address)).toContain("https://reports.example/api/3/envelope/");
    return JSON.parse(String(request?.body).split("\n")[2]!);
  });
  expect(reports.map(({ exception }) => exception.values[0].value)).toEqual(["early", "late"]);
  expect(reports[1]).toMatchObject({
    environment: "Production",
    release: `${appVersionInfo.name}+${appVersionInfo.build}`,
    user: { id: "7" },
    tags: { device_id: "d" },
    breadcrumbs: [{ message: "MainPage" }],
  });
  expect(reports[1]).not.toHaveProperty("request");
  expect(JSON.stringify(reports)).not.toMatch(/مریم|example.org|0912|قم/);
});

it.each<Record<string, string>>([
  {},
  { SENTRY_TOKEN: "http://key@reports.example/3" },
  { SENTRY_TOKEN: "nonsense" },
])("reports nothing with the settings %j", async (settings) => {
  await start(settings);
  await setUpErrorReporting();
  sendErrorReport(new Error("broken"));
  expect(send).not.toHaveBeenCalled();
});
