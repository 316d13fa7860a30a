import "./core/api/early_answers";
import { SettingsStore } from "./core/settings/settings_store";
import { provideSetImmediate } from "./platform/window_sleep/provide_set_immediate";
import { nextPaint } from "./ui/screen/next_paint";

/** Small, so that the settings are read and the main page's last picture shows while the app's code still comes. */
async function main(): Promise<void> {
  const settings = SettingsStore.open();
  settings.catch(() => {});
  if (document.getElementById("first-picture")) await nextPaint();
  else loadFirstBanner().catch(() => {});
  provideSetImmediate();
  // React first and by itself, so that neither holds the page up for long.
  await import("react-dom/client");
  const { startApp } = await import("./start/start_app");
  await startApp(settings);
}

/** At a first start: the largest picture of the main page, whose address the first of its early answers has. */
async function loadFirstBanner(): Promise<void> {
  const [first] = globalThis.earlyAnswers?.values() ?? [];
  if (!first) return;
  const copy = await first.then((answer) => answer.clone());
  const { data } = await copy.json();
  new Image().src = data[0].banners[0].image;
}

main().catch(async (error) => {
  document.getElementById("splash")!.className = "failed";
  (await import("./start/show_start_failure")).showStartFailure(error);
});
