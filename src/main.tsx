import { createRoot } from "react-dom/client";
import { setPrintHook } from "./core/logging/debug_print";
import { installErrorHook, setUpErrorReporting } from "./core/logging/error_reporting";
import { appNavigator } from "./core/navigation/navigation";
import { readReportIdentity } from "./core/session/report_identity";
import { registerCoreServices } from "./start/register_core_services";
import { resolveScreen } from "./start/resolve_screen";
import { showStartFailure } from "./start/show_start_failure";
import { NavigatorView } from "./ui/screen/navigator_view";

async function main(): Promise<void> {
  if (import.meta.env.PROD) setPrintHook(() => {});
  installErrorHook();
  await registerCoreServices();
  setUpErrorReporting(readReportIdentity);
  appNavigator().resetToScreen("StartScreen");
  createRoot(document.getElementById("root")!).render(<NavigatorView resolveScreen={resolveScreen} />);
  if (import.meta.env.PROD) await navigator.serviceWorker?.register("/service_worker.js");
}

main().catch(showStartFailure);
