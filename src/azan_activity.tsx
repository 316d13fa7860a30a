import { createRoot } from "react-dom/client";
import { installErrorHook, setUpErrorReporting } from "./core/logging/error_reporting";
import { AzanScreen, parseAzanAlarm } from "./features/azan";
import { registerCoreServices } from "./start/register_core_services";
import "./ui/theme/global.css";

const openApp = () => location.replace("/");

/** The window that an alarm opens. It shares the app's stored data and none of its memory. */
async function azanActivity(): Promise<void> {
  installErrorHook();
  const azanData = new URLSearchParams(location.search).get("azanData");
  const alarm = azanData === null ? undefined : parseAzanAlarm(azanData);
  if (!alarm) return;
  await registerCoreServices();
  void setUpErrorReporting();
  document.title = alarm.title;

  const close = () => {
    window.close();
    // A window that no script has opened stays, so the app takes the place of the azan.
    openApp();
  };
  createRoot(document.getElementById("root")!).render(<AzanScreen alarm={alarm} onClose={close} />);
}

// The app has a way on from what is wrong.
azanActivity().catch(openApp);
