import { createRoot } from "react-dom/client";
import { browserHistory } from "../src/core/navigation/browser_history";
import { appNavigator } from "../src/core/navigation/navigation";
import { Navigator } from "../src/core/navigation/navigator";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { QuranReaderScreen } from "../src/features/quran/reader/quran_reader_screen";
import { registerCoreServices } from "../src/start/register_core_services";
import { writeAutoScrollSpeed } from "../src/ui/reader/auto_scroll_speed";
import { NavigatorView } from "../src/ui/screen/navigator_view";
import { ThemeController } from "../src/ui/theme/theme_controller";
import { measureFrames } from "./measure_frames";

serviceRegistry.registerInstanceIfAbsent(ThemeController, new ThemeController());
serviceRegistry.registerInstanceIfAbsent(Navigator, new Navigator(browserHistory));
await registerCoreServices();
appNavigator().open("screen", "start", undefined);
createRoot(document.getElementById("root")!).render(
  <NavigatorView resolveScreen={(name) => (name === "start" ? () => null : QuranReaderScreen)} />,
);

const nextFrame = () => new Promise<number>(requestAnimationFrame);
const find = (selector: string) => document.querySelector<HTMLElement>(`[data-route^=Quran] ${selector}`);

async function open(place: object): Promise<void> {
  appNavigator().openScreenNamed("QuranReaderScreen", place);
  while (!find("article")) await nextFrame();
}

async function leave(): Promise<void> {
  appNavigator().back();
  while (find("article")) await nextFrame();
  await new Promise((resolve) => requestIdleCallback(resolve));
}

/** What `quran.ts` asks of this page. */
export const quranBench = {
  /** Milliseconds from the tap on a sura to the frame with its first verse. */
  async measureOpening(sura: number): Promise<number> {
    const start = performance.now();
    await open({ sura });
    const time = performance.now() - start;
    await new Promise((resolve) => requestIdleCallback(resolve));
    await leave();
    return time;
  },

  /** The time of each frame, in milliseconds, while the last juz scrolls by itself at its greatest speed. */
  async measureFrames(frames: number): Promise<number[]> {
    await writeAutoScrollSpeed(22);
    await open({ juz: 30 });
    find("[aria-pressed=false][title='اسکرول اتوماتیک']")!.click();
    const times = await measureFrames(frames);
    await leave();
    return times;
  },
};

Object.assign(window, { quranBench });
