import { createRoot } from "react-dom/client";
import { setPrintHook } from "../core/logging/debug_print";
import { reportCaughtError } from "../core/logging/error_reporting";
import { installErrorHook } from "../core/logging/set_up_error_reporting";
import { appNavigator } from "../core/navigation/navigation";
import { hasAccessToken } from "../core/session/session_tokens";
import { signedInNotifier } from "../core/session/signed_in_notifier";
import type { SettingsStore } from "../core/settings/settings_store";
import { homePageLoaded } from "../features/home/start";
import { takeLaunchLink } from "../platform/links/launch_link";
import { NavigatorView } from "../ui/screen/navigator_view";
import { nextPaint } from "../ui/screen/next_paint";
import { beginAnewWhereNeeded } from "./begin_anew";
import { registerCoreServices } from "./register_core_services";
import { resolveScreen } from "./resolve_screen";
import { reopenLeftScreen, takeLeftPage } from "./return_to_left_page";
import { showStartFailure } from "./show_start_failure";
import { tryUntilDone } from "./try_until_done";

/** Shows the main page, then starts what runs beside it. */
export async function startApp(settings: Promise<SettingsStore>): Promise<void> {
  if (import.meta.env.PROD) setPrintHook(() => {});
  installErrorHook();
  await registerCoreServices(settings);
  signedInNotifier.value = hasAccessToken();

  const launchLink = takeLaunchLink();
  const hasBegunAnew = takeLeftPage(launchLink);
  appNavigator().resetToScreen("MainPage");
  if (launchLink === undefined) reopenLeftScreen();
  beginAnewWhereNeeded(hasBegunAnew);
  const root = document.getElementById("root")!;
  createRoot(root, { onCaughtError: reportCaughtError, onUncaughtError: showStartFailure }).render(
    <NavigatorView resolveScreen={resolveScreen} />,
  );
  // The first page comes before everything else, unless a link opens another.
  await (launchLink ? nextPaint() : homePageLoaded());
  // A connection that fails at a first start has them come later, beside the page that stands already.
  const { startServices } = await tryUntilDone(() => import("./start_services"));
  startServices(launchLink);
}
