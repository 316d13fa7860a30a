import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { ApiClient } from "../src/core/api/api_client";
import { buildApiUrl } from "../src/core/api/api_url";
import { appNavigator } from "../src/core/navigation/navigation";
import type { ScreenName, ScreenTarget } from "../src/core/navigation/navigator";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { readUserAnswer } from "../src/core/session/app_user";
import { signIn } from "../src/core/session/sign_in";
import { registerCoreServices } from "../src/start/register_core_services";
import { resolveScreen } from "../src/start/resolve_screen";
import { NavigatorView } from "../src/ui/screen/navigator_view";
import { nextPicture, pause, time } from "./compare";

interface StartedApp {
  /** The first screen, over which a measurement opens the others. */
  start?: () => ReactNode;
  beside?: ReactNode;
}

export async function startApp({ start = () => null, beside }: StartedApp = {}): Promise<void> {
  await registerCoreServices();
  appNavigator().open("screen", "start", undefined);
  createRoot(document.getElementById("root")!).render(
    <>
      <NavigatorView resolveScreen={(name) => (name === "start" ? start : resolveScreen(name))} />
      {beside}
    </>,
  );
}

export async function signInSomebody(): Promise<void> {
  const url = buildApiUrl("user/verifyCodeApi/sendVerifyCode/", { lang: true });
  const body = { phoneNumber: "09123456789", verifyCode: "12345" };
  await signIn(readUserAnswer(await serviceRegistry.get(ApiClient).postApiRequest(url, body)));
}

/** Takes over requests of the page: the JSON that `answer` gives comes in place of the stand-in's answer. */
export function answerRequests(answer: (url: URL) => Promise<string | undefined>): void {
  const fetchFile = window.fetch;
  window.fetch = async (input, init) => {
    const url = new URL(input instanceof Request ? input.url : input, location.href);
    const json = await answer(url);
    return json === undefined
      ? fetchFile(input, init)
      : new Response(json, { headers: { "content-type": "application/json" } });
  };
}

/** Waits until an element is there and painted. */
export async function findDrawn(selector: string): Promise<HTMLElement> {
  while (!document.querySelector(selector)) await nextPicture();
  await nextPicture();
  return document.querySelector<HTMLElement>(selector)!;
}

/** Opens a screen and waits until something of it is drawn. */
export async function openScreen(screen: ScreenName, values: unknown, selector: string): Promise<void> {
  appNavigator().openTarget({ screen, values } as ScreenTarget);
  await findDrawn(selector);
}

export async function leaveScreens(): Promise<void> {
  appNavigator().returnToFirstScreen();
  while (document.querySelectorAll("[data-route]").length > 1) await nextPicture();
  await pause(50);
}

/** Milliseconds from a tap on what opens a screen until something of it is drawn. */
export async function timeScreen(...screen: Parameters<typeof openScreen>): Promise<number> {
  const taken = await time(() => openScreen(...screen));
  await leaveScreens();
  return taken;
}
