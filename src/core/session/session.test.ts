import { describe, expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { text } from "../../l10n/texts";
import { buildApiUrl } from "../api/api_url";
import { requestWithAuthorization } from "../api/plain_requests";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { readUserAnswer } from "./app_user";
import { getDeviceId } from "./device_id";
import { loadSavedUser, saveUser } from "./saved_user";
import { hasAccessToken, readBearerToken, readToken, saveTokens } from "./session_tokens";
import { signIn } from "./sign_in";
import { postSignOut, signOut } from "./sign_out";
import { signedInNotifier } from "./signed_in_notifier";

const codeUrl = buildApiUrl("user/verifyCodeApi/sendVerifyCode/", { lang: true });

/** An app whose user has just signed in at the stand-in. */
async function startSignedIn(...values: Parameters<typeof startTestSession>) {
  const session = await startTestSession(...values);
  const answer = await session.client.postApiRequest(codeUrl, {
    phoneNumber: "09121234567",
    verifyCode: "12345",
  });
  const user = readUserAnswer(answer);
  await signIn(user);
  return { ...session, user };
}

/** The token that the listeners found when they heard of the session's end. */
function tokenWhenTold(): () => string | undefined {
  let token: string | undefined = "nobody was told";
  const stop = signedInNotifier.subscribe(() => {
    token = readToken("AccessToken");
    stop();
  });
  return () => token;
}

describe("signIn", () => {
  it("keeps the tokens in halves and the user without them", async () => {
    const { settings, user } = await startSignedIn();
    const half = Math.floor(user.token!.length / 2);
    expect(settings.get("AccessToken_1")).toBe(user.token!.slice(0, half));
    expect(settings.get("AccessToken_2")).toBe(user.token!.slice(half));
    expect(settings.get("user")).not.toContain(user.token!.slice(0, 30));
    expect(loadSavedUser()).toEqual({ ...user, token: undefined, refreshToken: undefined });
    expect([signedInNotifier.value, hasAccessToken()]).toEqual([true, true]);
  });

  it("fails without a token, and when the tokens cannot be stored", async () => {
    await startTestSession();
    signedInNotifier.value = false;
    await expect(signIn({ id: 1, hasPassword: false })).rejects.toThrow();
    vi.spyOn(serviceRegistry.get(SettingsStore), "write").mockRejectedValue(new Error("The disk is full"));
    await expect(signIn({ id: 1, token: "a.b.c", hasPassword: false })).rejects.toThrow("full");
    expect([signedInNotifier.value, readToken("AccessToken")]).toEqual([false, undefined]);
  });
});

describe("signOut", () => {
  it("tells the service in the user's name and removes all of the session", async () => {
    const earlier = {
      nationalCode: "1",
      landlinePhone: "2",
      birthday: "3",
      city: "4",
      device_id: "5",
      theme: "6",
    };
    const { requests, settings } = await startSignedIn(earlier);
    const bearerToken = readBearerToken();
    requests.length = 0;
    const left = tokenWhenTold();
    await signOut();
    expect(left()).toBeUndefined();
    expect(requests.map(({ url, headers }) => [new URL(url).pathname, headers.get("authorization")])).toEqual(
      [
        ["/api/fireBase/deleteDevice/", bearerToken],
        ["/v1/user/logout/", bearerToken],
      ],
    );
    expect([...settings.keys()]).toEqual(["device_id", "theme", "DATA_OWNER"]);
    expect(signedInNotifier.value).toBe(false);
  });

  it("ends the session at the service although its access token has run out", async () => {
    const answers: number[] = [];
    const listen = async (request: Request) => {
      const answer = await service.fetch(request);
      answers.push(answer.status);
      return answer;
    };
    const { behave, service } = await startSignedIn({}, (request) =>
      request.url.includes("logout") ? listen(request) : undefined,
    );
    await behave({ expireAccessTokens: true });
    await signOut();
    expect([answers, readToken("AccessToken")]).toEqual([[200], undefined]);
  });

  it.each([
    ["refuses", () => new Response("", { status: 500 })],
    ["does not answer", () => new Promise<Response>(() => {})],
  ])(
    "ends the session here when the service %s",
    async (_, answer) => {
      const isSignOut = ({ url }: Request) => /deleteDevice|logout/.test(url);
      await startSignedIn({}, (request) => (isSignOut(request) ? answer() : undefined));
      const left = signOut();
      expect([readToken("AccessToken"), loadSavedUser()]).toEqual([undefined, undefined]);
      await left;
    },
    8000,
  );

  it("removes the tokens beside a user record that cannot be read", async () => {
    const { settings } = await startTestSession({ AccessToken_1: "a", AccessToken_2: "b", user: "{" });
    await signOut();
    expect(settings.size).toBe(0);
  });
});

describe("the validity of the session", () => {
  /** What the service answers to one path, in place of the stand-in. */
  const answerTo =
    (path: string, answer: (request: Request) => Response | Promise<Response> | undefined) =>
    (request: Request) =>
      request.url.includes(path) ? answer(request) : undefined;

  it("is renewed where the service wants the bare refresh token", async () => {
    const renew = async (request: Request) => {
      const { refreshToken } = await request.json();
      if (refreshToken.startsWith("Bearer ")) return new Response("{}", { status: 422 });
      const body = JSON.stringify({ refreshToken: `Bearer ${refreshToken}` });
      return service.fetch(new Request(request.url, { method: "POST", body }));
    };
    const { client, service, user } = await startSignedIn({}, answerTo("refreshToken", renew));
    await client.renewTokens();
    expect(readToken("RefreshToken")).not.toBe(user.refreshToken);
  });

  it("is renewed although the first answer gets lost", async () => {
    let isLost = true;
    const renew = async (request: Request) => {
      const answer = await service.fetch(request);
      if (!isLost) return answer;
      isLost = false;
      throw new TypeError("Failed to fetch");
    };
    const { client, service, user } = await startSignedIn({}, answerTo("refreshToken", renew));
    await client.renewTokens();
    expect(readToken("RefreshToken")).not.toBe(user.refreshToken);
  });

  it.each([
    ["a refresh token that has run out", "worthless"],
    ["no refresh token", ""],
  ])("outlasts a wrong password, but not its access token, with %s", async (_, refreshToken) => {
    const wrong = answerTo("setPassword", () => new Response("{}", { status: 401 }));
    const { behave, client } = await startSignedIn({}, wrong);
    await saveTokens(readToken("AccessToken")!, refreshToken);
    const setPassword = () => client.postApiRequest(buildApiUrl("user/userApi/setPassword/"), {});
    await expect(setPassword()).rejects.toMatchObject({ statusCode: 401 });
    expect(hasAccessToken()).toBe(true);
    await behave({ expireAccessTokens: true });
    await expect(setPassword()).rejects.toMatchObject({ statusCode: 401 });
    expect(hasAccessToken()).toBe(false);
  });

  it("stays that of whoever has signed in meanwhile, in whose name nothing of another user's goes out", async () => {
    const late = answerTo("addDoubt", async () => {
      await saveUser({ id: 2, token: "of another", refreshToken: "user", hasPassword: false });
      return new Response("{}", { status: 401 });
    });
    const { client, requests } = await startSignedIn({}, late);
    requests.length = 0;
    const sent = client.postApiRequest(buildApiUrl("doubt/doubtApi/addDoubt/"), {});
    await expect(sent).rejects.toMatchObject({ statusCode: 401 });
    expect([requests.length, readToken("AccessToken")]).toEqual([1, "of another"]);
  });

  it("is renewed by an answer that comes after all who waited for it have given up", async () => {
    let answer = () => {};
    const line = new Promise<void>((resolve) => {
      answer = resolve;
    });
    const { client, service, user } = await startSignedIn({}, (request) =>
      request.url.includes("refreshToken") ? line.then(() => service.fetch(request)) : undefined,
    );
    vi.useFakeTimers();
    const renewal = expect(client.renewTokens()).rejects.toThrow(text("connection_timeout"));
    await vi.advanceTimersByTimeAsync(10_000);
    vi.useRealTimers();
    await renewal;
    answer();
    await client.renewTokens();
    expect(readToken("RefreshToken")).not.toBe(user.refreshToken);
  });

  it("is that of another window, which has renewed it a moment ago", async () => {
    const { client, requests, settings } = await startSignedIn();
    requests.length = 0;
    for (const key of ["AccessToken_1", "AccessToken_2", "RefreshToken_1", "RefreshToken_2"]) {
      settings.set(key, `new ${key} `);
    }
    await client.renewTokens();
    expect(readToken("RefreshToken")).toBe("new RefreshToken_1 new RefreshToken_2 ");
    expect(requests).toEqual([]);
  });

  it("ends when the service knows the session no longer, and the user's settings stay", async () => {
    const { client, settings } = await startSignedIn({ AZAN_ENABLED: true });
    await postSignOut(client);
    const left = tokenWhenTold();
    await requestWithAuthorization(buildApiUrl("user/userApi/getMyProfile/", { lang: true }));
    expect([signedInNotifier.value, left()]).toEqual([false, undefined]);
    expect([...settings.keys()]).toEqual(["AZAN_ENABLED", "DATA_OWNER"]);
  });
});

it("gives the device one id for good", async () => {
  await startTestSession();
  const id = getDeviceId();
  expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-1[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(getDeviceId()).toBe(id);
});
