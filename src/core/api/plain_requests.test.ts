import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { text } from "../../l10n/texts";
import { httpGetWithTimeout, postJsonWithAuth, requestWithAuthorization } from "./plain_requests";

const url = "http://localhost/v1/date/";
const signedIn = { AccessToken_1: "a", AccessToken_2: "b" };

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

it.each([
  ["a good answer", 200, "application/json; charset=utf-8", 200, "سلام"],
  ["a refusal", 404, "application/json", 404, "سلام"],
  ["a 401", 401, "application/json", 401, text("login_again")],
  ["a fault of the service", 502, "application/json", 500, text("server_error")],
  ["a page", 200, "text/html", 500, text("server_error")],
])("answers to %s", async (_, status, type, expectedStatus, message) => {
  const body = JSON.stringify({ message: "سلام" });
  await startTestSession({}, () => new Response(body, { status, headers: { "content-type": type } }));
  const answer = await httpGetWithTimeout(url);
  expect([answer.status, answer.json.text("message")]).toEqual([expectedStatus, message]);
});

it("answers 408 after a pause when nothing came back", async () => {
  await startTestSession(signedIn, () => Promise.reject(new TypeError("Failed to fetch")));
  const pending = postJsonWithAuth(url, {});
  const answered = vi.fn();
  void pending.then(answered);
  await vi.advanceTimersByTimeAsync(1900);
  expect(answered).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  const answer = await pending;
  expect([answer.status, answer.json.text("message")]).toEqual([408, text("network_error")]);
});

it.each<Record<string, string>>([{}, { AccessToken_1: "" }])(
  "sends nothing in the name of nobody: %j",
  async (settings) => {
    const { requests } = await startTestSession(settings);
    expect((await requestWithAuthorization(url)).status).toBe(401);
    expect((await postJsonWithAuth(url, {})).status).toBe(401);
    expect(requests).toEqual([]);
  },
);
