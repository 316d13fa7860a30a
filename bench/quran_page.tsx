import { writeAutoScrollSpeed } from "../src/ui/reader/auto_scroll_speed";
import { leaveScreens, openScreen, startApp, timeScreen } from "./app_screens";
import { measureFrames } from "./measure_frames";

const verse = "[data-route^=Quran] article";

/** What `quran.ts` asks of this page. */
export const quranBench = {
  /** Milliseconds from the tap on a sura to the frame with its first verse. */
  measureOpening: (sura: number) => timeScreen("QuranReaderScreen", { sura }, verse),

  /** The time of each frame, in milliseconds, while the last juz scrolls by itself at its greatest speed. */
  async measureFrames(frames: number): Promise<number[]> {
    await writeAutoScrollSpeed(22);
    await openScreen("QuranReaderScreen", { juz: 30 }, verse);
    document
      .querySelector<HTMLElement>("[data-route^=Quran] [aria-pressed=false][title='اسکرول اتوماتیک']")!
      .click();
    const times = await measureFrames(frames);
    await leaveScreens();
    return times;
  },
};

await startApp();
Object.assign(window, { quranBench });
