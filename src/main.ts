import { SettingsStore } from "./core/settings/settings_store";
import { provideSetImmediate } from "./platform/window_sleep/provide_set_immediate";
import { nextPaint } from "./ui/screen/next_paint";

/** Small, so that the settings are read and the main page's last picture shows while the app's code still comes. */
async function main(): Promise<void> {
  const settings = SettingsStore.open();
  settings.catch(() => {});
  if (document.getElementById("first-picture")) await nextPaint();
  provideSetImmediate();
  // React first and by itself, so that neither holds the page up for long.
  await import("react-dom/client");
  const { startApp } = await import("./start/start_app");
  await startApp(settings);
}

main().catch(async (error) => {
  document.getElementById("splash")!.className = "failed";
  (await import("./start/show_start_failure")).showStartFailure(error);
});
