import type { FontSettings } from "./font_settings";

/** How long a text may wait for its fonts before it is shown in others. */
const patience = 1000;

/** Settles once the texts that are about to be shown have their fonts, so that they don't change under the reader. */
export async function loadFonts(...fonts: readonly FontSettings[]): Promise<void> {
  const loads = fonts.map(({ fontFamily, fontWeight }) =>
    document.fonts.load(`${fontWeight} 16px "${fontFamily}"`, "ب"),
  );
  await Promise.race([Promise.allSettled(loads), new Promise((resolve) => setTimeout(resolve, patience))]);
}
