import { createRoot } from "react-dom/client";
import { handleGlobalException } from "./core/logging/handle_global_exception";
import { installErrorHook, setUpErrorReporting } from "./core/logging/set_up_error_reporting";
import { AzanScreen, azanCallTitle, azanClock } from "./features/azan";
import { ensureOfficialHijriMonths } from "./features/calendar";
import { onLinkLaunched } from "./platform/links/launch_link";
import { registerCoreServices } from "./start/register_core_services";
import "./ui/theme/global.css";

const openApp = () => location.replace("/");

/**
 * The window that an alarm opens when the app has none. It shares the app's stored data and none of its memory; its
 * address names one of the planned alarms, and nothing else in it counts.
 */
async function azanActivity(): Promise<void> {
  installErrorHook();
  await registerCoreServices();
  const alarm = azanClock().findDue(Number(new URLSearchParams(location.search).get("alarm")));
  if (!alarm) return openApp();
  void setUpErrorReporting();
  void ensureOfficialHijriMonths().catch(handleGlobalException);
  onLinkLaunched((link) => location.replace(`/?link=${encodeURIComponent(link)}`));
  document.title = azanCallTitle(alarm);

  const close = () => {
    window.close();
    // A window that no script has opened stays, so the app takes the place of the azan.
    openApp();
  };
  createRoot(document.getElementById("root")!).render(
    // Only the app rings the next one.
    <AzanScreen alarm={alarm} onClose={close} onOver={openApp} />,
  );
}

// The app has a way on from what is wrong.
azanActivity().catch(openApp);
