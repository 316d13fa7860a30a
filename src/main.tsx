import { createRoot } from "react-dom/client";
import { setPrintHook } from "./core/logging/debug_print";
import { installErrorHook, reportCaughtError } from "./core/logging/error_reporting";
import { appNavigator } from "./core/navigation/navigation";
import { checkAccessTokenExpiry } from "./core/session/access_token_expiry";
import { signedInNotifier } from "./core/session/signed_in_notifier";
import { takeLaunchLink } from "./platform/links/launch_link";
import { registerCoreServices } from "./start/register_core_services";
import { resolveScreen } from "./start/resolve_screen";
import { showStartFailure } from "./start/show_start_failure";
import { startServices } from "./start/start_services";
import { NavigatorView } from "./ui/screen/navigator_view";
import { nextPaint } from "./ui/screen/next_paint";

async function main(): Promise<void> {
  if (import.meta.env.PROD) setPrintHook(() => {});
  installErrorHook();
  await registerCoreServices();
  signedInNotifier.value = checkAccessTokenExpiry();

  const launchLink = takeLaunchLink();
  appNavigator().resetToScreen("MainPage");
  const root = document.getElementById("root")!;
  createRoot(root, { onCaughtError: reportCaughtError, onUncaughtError: showStartFailure }).render(
    <NavigatorView resolveScreen={resolveScreen} />,
  );
  // The first picture comes before everything else.
  await nextPaint();
  startServices(launchLink);
}

main().catch(showStartFailure);
