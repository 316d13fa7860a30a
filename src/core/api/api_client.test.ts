import { beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { text } from "../../l10n/texts";
import { consoleLogger } from "../logging/console_logger";
import { readToken, saveTokens } from "../session/session_tokens";
import type { ApiClient } from "./api_client";
import { createRequestFailureFromException, type RequestFailure } from "./api_error";
import { buildApiUrl } from "./api_url";

const profileUrl = buildApiUrl("user/userApi/getMyProfile/", { lang: true });
const logoutUrl = buildApiUrl("user/logout/", { lang: true });
const codeUrl = buildApiUrl("user/verifyCodeApi/sendVerifyCode/", { lang: true });

const failureOf = (request: Promise<unknown>): Promise<RequestFailure> =>
  request.then(() => expect.fail("The request succeeded"), createRequestFailureFromException);

const json = (body: unknown, status = 200, type = "application/json; charset=utf-8") =>
  new Response(typeof body === "string" ? body : JSON.stringify(body), {
    status,
    headers: { "content-type": type },
  });

describe("failures", () => {
  const refused = { message: "کد اشتباه است.", id: 9857 };
  it.each([
    ["a refusal, in the service's words", json(refused, 422), refused.message, 422],
    ["a 401, whatever it says", json(refused, 401), text("error_login"), 401],
    ["a fault of the service, whatever it says", json(refused, 503), text("server_error"), 503],
    ["that the service is too busy", json({}, 429), text("server_error"), 429],
    ["that a host takes no file of that size", json("<p>", 413, "text/html"), text("file_too_large"), 413],
    ["a page in place of an error", json("<p>", 404, "text/html"), text("bad_request"), 404],
    ["a page in place of an answer", json("<p>", 200, "text/html"), text("connection_error"), undefined],
    ["an answer that is cut short", json('{"data": [', 200), text("unknown_error"), undefined],
  ])("shows %s", async (_, response, message, statusCode) => {
    const { client } = await startTestSession({}, () => response);
    expect(await failureOf(client.getApiRequest(profileUrl))).toEqual({ message, statusCode });
  });

  it("tells apart why no answer came", async () => {
    const { client } = await startTestSession({}, () => new Promise<Response>(() => {}));
    const late = client.getApiRequest(profileUrl, { timeout: 5 });
    expect(await failureOf(late)).toMatchObject({ message: text("connection_timeout") });
    const closed = client.getApiRequest(profileUrl, { signal: AbortSignal.abort() });
    expect(await failureOf(closed)).toMatchObject({ message: text("request_cancelled") });

    const lost = await startTestSession({}, () => Promise.reject(new TypeError("Failed to fetch")));
    const unreachable = lost.client.getApiRequest(profileUrl);
    expect(await failureOf(unreachable)).toMatchObject({ message: text("connection_error") });
    vi.stubGlobal("navigator", { onLine: false });
    const offline = lost.client.getApiRequest(profileUrl);
    expect(await failureOf(offline)).toMatchObject({ message: text("no_internet_connection") });
  });
});

function useFakeTimers(): void {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
}

describe("the user's token", () => {
  let client: ApiClient;
  let requests: Request[];
  const sentTo = (path: string) => requests.filter(({ url }) => url.includes(path));
  const authorizations = () => requests.map(({ headers }) => headers.get("authorization"));

  /** Signs in and lets the access token run out. */
  beforeEach(async () => {
    ({ client, requests } = await startTestSession());
    const body = { phoneNumber: "09121234567", verifyCode: "12345" };
    const [user] = (await client.postApiRequest(codeUrl, body)).json.list("data") as Record<string, string>[];
    await saveTokens(user!.token!, user!.refreshToken!);
    await client.postApiRequest("http://localhost/stand-in/behaviour", { expireAccessTokens: true });
    requests.length = 0;
  });

  it("is renewed once for all requests that wait, and both new tokens are kept", async () => {
    const old = [readToken("AccessToken"), readToken("RefreshToken")];
    const answers = await Promise.all([1, 2, 3].map(() => client.getApiRequest(profileUrl)));
    expect(answers.map((answer) => answer.json.record("data").text("phoneNumber"))).toEqual(
      Array(3).fill("09121234567"),
    );
    expect(sentTo("refreshToken")).toHaveLength(1);
    expect(old).not.toContain(readToken("AccessToken"));
    expect(old).not.toContain(readToken("RefreshToken"));
  });

  it.each(["worthless", ""])(
    "leaves open what anybody may read when the renewal with '%s' fails",
    async (refreshToken) => {
      await saveTokens(readToken("AccessToken")!, refreshToken);
      expect(await failureOf(client.postApiRequest(logoutUrl))).toMatchObject({ statusCode: 401 });
      expect(sentTo("logout")).toHaveLength(1);
      expect(readToken("AccessToken")).toBeUndefined();

      await saveTokens("worthless", refreshToken);
      requests.length = 0;
      const pointsUrl = buildApiUrl("rate/rateApi/getSumRate/");
      expect(await failureOf(client.getApiRequest(pointsUrl))).toMatchObject({ statusCode: 401 });
      expect(sentTo("getSumRate").map(({ headers }) => headers.get("authorization"))).toEqual([
        "Bearer worthless",
        null,
      ]);
    },
  );

  it.each([500, 429])(
    "stays when the service cannot renew it at the moment (%i), and the user isn't asked to sign in",
    async (status) => {
      const token = readToken("AccessToken");
      const behaviour = { failing: ["refreshToken"], status };
      await client.postApiRequest("http://localhost/stand-in/behaviour", behaviour);
      expect(await failureOf(client.getApiRequest(profileUrl))).toMatchObject({ statusCode: status });
      expect(readToken("AccessToken")).toBe(token);
    },
  );

  it("leaves open what anybody may read when the service refuses its user a new one", async () => {
    const behaviour = { failing: ["refreshToken"], status: 403 };
    await client.postApiRequest("http://localhost/stand-in/behaviour", behaviour);
    const url = buildApiUrl("doubt/doubtApi/getDoubt/");
    const { json } = await client.getApiRequest(url, { query: { id: 1 } });
    expect(json.record("data").integer("id")).toBe(1);
  });

  it("stays gone when the user signs out during the renewal", async () => {
    const renewal = client.renewTokens();
    await saveTokens("", "");
    await renewal;
    expect(readToken("AccessToken")).toBeUndefined();
  });

  it("goes to the service alone, and no header goes out without one", async () => {
    await failureOf(client.getApiRequest("http://elsewhere.example/"));
    expect(authorizations()).toEqual([null]);
    await saveTokens("", "");
    await failureOf(client.getApiRequest(profileUrl));
    expect(authorizations()).toEqual([null, null]);
  });
});

it("sends a form without absent fields, and a file in place of a field of its name", async () => {
  const { client, requests } = await startTestSession({}, () => json({}));
  const fields = { username: undefined, city_id: null, ids: [1, 2], avatarUrl: "old" };
  await client.putMultipartForm(profileUrl, fields, { avatarUrl: new File(["x"], "me.png") });
  const form = await requests[0]!.formData();
  expect([...form.keys()]).toEqual(["ids", "ids", "avatarUrl"]);
  expect(form.get("avatarUrl")).toMatchObject({ name: "me.png" });
});

it("sends a large file for as long as it gets on, and gives it up when it stands still", async () => {
  const { client } = await startTestSession({}, (_, onProgress) => {
    for (const minute of [2, 4, 6]) setTimeout(() => onProgress?.(), minute * 60_000);
    return new Promise<Response>(() => {});
  });
  useFakeTimers();
  const started = Date.now();
  const photo = new File([new Uint8Array(5_000_000)], "me.png");
  const sent = failureOf(client.postMultipartForm(profileUrl, {}, { photo }));
  const end = sent.then(({ message }) => [message, Math.round((Date.now() - started) / 60_000)]);
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(await end).toEqual([text("connection_timeout"), 9]);
});

it.each([
  ["as long as it comes", ['{"data":', '"he', 're"}'], "here"],
  ["until nothing more of it comes", ['{"data":'], text("connection_timeout")],
])("waits for an answer of any length %s", async (_, pieces, outcome) => {
  const { client } = await startTestSession({}, ({ signal }) => {
    const body = new ReadableStream({
      async start(reader) {
        signal.addEventListener("abort", () => reader.error(signal.reason));
        for (const piece of pieces) {
          reader.enqueue(new TextEncoder().encode(piece));
          await new Promise((next) => setTimeout(next, 50_000));
        }
        if (outcome === "here") reader.close();
      },
    });
    return new Response(body, { headers: { "content-type": "application/json" } });
  });
  useFakeTimers();
  const asked = client.getApiRequest(profileUrl, { mayBeLong: true });
  const shown = asked.then(
    ({ json }) => json.text("data"),
    (error) => createRequestFailureFromException(error).message,
  );
  await vi.advanceTimersByTimeAsync(200_000);
  expect(await shown).toBe(outcome);
});

it("masks codes, passwords and tokens in the log", async () => {
  const { client } = await startTestSession({ AccessToken_1: "secret-a", AccessToken_2: "secret-b" }, () =>
    json({ data: [{ name: "مریم", token: "secret-c", deep: { refreshToken: "secret-d" } }] }),
  );
  const body = { otpCode: "secret-e", newPassword: "secret-f", verifyCode: "secret-g" };
  await client.postApiRequest(profileUrl, body, { query: { token: "secret-h" } });
  const log = vi.mocked(consoleLogger.info).mock.calls.join();
  expect(log).toContain("مریم");
  expect(log).not.toContain("secret");
});

it("writes no bodies in builds for users", async () => {
  const { client } = await startTestSession({}, () => json({ data: "private" }));
  vi.stubEnv("PROD", true);
  await client.postApiRequest(profileUrl, { text: "private" });
  vi.unstubAllEnvs();
  const log = vi.mocked(consoleLogger.info).mock.lastCall?.join();
  expect(log).toBe(`POST 200 ${profileUrl}`);
});
