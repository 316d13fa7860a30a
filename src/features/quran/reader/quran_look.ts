import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { defaultFontFamily } from "../../../ui/font_settings/font_families";
import { defaultTextPalette, type FontSettings } from "../../../ui/font_settings/font_settings";
import { loadFontSettings } from "../../../ui/font_settings/stored_font_settings";
import { type PageViewType, readPageViewType } from "../../../ui/reader/page_view_type";
import type { PassageFonts } from "../../../ui/reader/use_reader_look";
import type { QuranLocation } from "../records/quran_location";

/** How the user wants to see the Quran. */
export interface QuranLook extends PassageFonts {
  readonly pageView: PageViewType;
  readonly showsTranslation: boolean;
  readonly showsExegesis: boolean;
  /** Whose exegesis is shown. Each place has its own choice. */
  readonly exegete: number;
}

const exegeteKeys = {
  sura: "QURAN_SOOREH_EXEGETE",
  juz: "QURAN_EXEGETE_SECTION",
  hezb: "QURAN_HEZB_EXEGETE",
  page: "QURAN_PAGE_EXEGETE",
} as const;

export const exegeteKey = ({ kind, number }: QuranLocation) => `${exegeteKeys[kind]}_${number}` as const;

export const quranFontSections = ["reciteQuran", "reciteQuranPersian"] as const;

/** The fonts of everything that shows verses of the Quran with their translation. */
export const readQuranFonts = (): PassageFonts => {
  const [arabic, translation] = quranFontSections;
  const font = { fontSize: 14, fontWeight: 400, palette: defaultTextPalette };
  return {
    arabicFont: loadFontSettings(arabic, { ...font, fontFamily: "Neirizi" }),
    translationFont: loadFontSettings(translation, { ...font, fontFamily: defaultFontFamily() }),
  };
};

export function readQuranLook(location: QuranLocation): QuranLook {
  const settings = serviceRegistry.get(SettingsStore);
  return {
    ...readQuranFonts(),
    // One page has nothing to scroll on to.
    pageView: location.kind === "page" ? "PageByPage" : readPageViewType("QURAN_PAGE_VIEW_TYPE"),
    showsTranslation: settings.readFlag("QURAN_SHOW_TRANSLATE") ?? true,
    showsExegesis: settings.readFlag("QURAN_SHOW_TAFSIR") ?? false,
    exegete: settings.readNumber(exegeteKey(location)) ?? 1,
  };
}

/** The text size of the windows with an exegesis and the like. */
export const readTafsirFont = (): FontSettings =>
  loadFontSettings("quranTafsir", {
    fontFamily: defaultFontFamily(),
    fontSize: 12,
    fontWeight: 400,
    palette: defaultTextPalette,
  });
