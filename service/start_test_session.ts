import { vi } from "vitest";
import { ApiClient, type SendRequest } from "../src/core/api/api_client";
import { buildApiUrl } from "../src/core/api/api_url";
import { consoleLogger } from "../src/core/logging/console_logger";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { readUserAnswer } from "../src/core/session/app_user";
import { createApiClient } from "../src/core/session/create_api_client";
import { signIn } from "../src/core/session/sign_in";
import { SettingsStore } from "../src/core/settings/settings_store";
import { MemorySettingsStorage } from "../src/platform/settings_storage/memory_settings_storage";
import type { SettingsValue } from "../src/platform/settings_storage/settings_storage";
import { createService } from "./service";
import type { Behaviour } from "./stand_in";

/**
 * For unit tests: an app with empty settings whose requests go to a stand-in of its own, in this process. What
 * `answer` gives for a request comes in place of the stand-in's answer; it can tell that more of a form has gone out.
 * `behave` tells the stand-in how to misbehave from then on.
 */
export async function startTestSession(
  settings: Record<string, SettingsValue> = {},
  answer: (request: Request, onProgress?: () => void) => Response | Promise<Response> | undefined = () =>
    undefined,
) {
  const service = createService();
  const requests: Request[] = [];
  const send: SendRequest = (url, init) =>
    new Promise((resolve, reject) => {
      init.signal?.throwIfAborted();
      init.signal?.addEventListener("abort", () => reject(init.signal?.reason));
      const request = new Request(url, init);
      requests.push(request.clone());
      Promise.resolve(answer(request, init.onProgress) ?? service.fetch(request)).then(resolve, reject);
    });

  // A failed test shows what went wrong. The requests that went well would bury it.
  vi.spyOn(consoleLogger, "info").mockImplementation(() => {});
  vi.stubGlobal("navigator", { onLine: true });

  const storage = new MemorySettingsStorage(settings);
  serviceRegistry.clear();
  serviceRegistry.registerInstanceIfAbsent(SettingsStore, await SettingsStore.open(storage));
  const client = serviceRegistry.registerInstanceIfAbsent(ApiClient, createApiClient(send));
  const behave = async (behaviour: Behaviour) => {
    await service.request("/stand-in/behaviour", { method: "POST", body: JSON.stringify(behaviour) });
  };
  return { client, requests, service, storage, settings: storage.values, behave };
}

export type TestSession = Awaited<ReturnType<typeof startTestSession>>;

/** As `startTestSession`, with a user who has just signed in by the number 09123456789. */
export async function startSignedInTestSession(...values: Parameters<typeof startTestSession>) {
  const session = await startTestSession(...values);
  await signInAs("09123456789");
  session.requests.length = 0;
  return session;
}

export async function signInAs(phoneNumber: string): Promise<void> {
  const url = buildApiUrl("user/verifyCodeApi/sendVerifyCode/", { lang: true });
  const answer = serviceRegistry.get(ApiClient).postApiRequest(url, { phoneNumber, verifyCode: "12345" });
  await signIn(readUserAnswer(await answer));
}
