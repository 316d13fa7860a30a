import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { defaultFontFamily } from "../../../ui/font_settings/font_families";
import { defaultTextPalette } from "../../../ui/font_settings/font_settings";
import { loadFontSettings } from "../../../ui/font_settings/stored_font_settings";
import { type PageViewType, readPageViewType } from "../../../ui/reader/page_view_type";
import type { PassageFonts } from "../../../ui/reader/use_reader_look";

/** How the user wants to see the prayers. Each book has its fonts, the collections have theirs together. */
export interface PrayerLook extends PassageFonts {
  readonly pageView: PageViewType;
  readonly showsTranslation: boolean;
  readonly showsExegesis: boolean;
}

export const prayerFontSections = (book: PrayerBookDatabase): [arabic: string, translation: string] => [
  `${book}_prayer`,
  `${book}_prayerPersian`,
];

export function readPrayerLook(book: PrayerBookDatabase): PrayerLook {
  const settings = serviceRegistry.get(SettingsStore);
  const [arabic, translation] = prayerFontSections(book);
  const font = { fontSize: 14, fontWeight: 400, palette: defaultTextPalette };
  return {
    arabicFont: loadFontSettings(arabic, { ...font, fontFamily: "NaskhQurani" }),
    translationFont: loadFontSettings(translation, { ...font, fontFamily: defaultFontFamily() }),
    pageView: readPageViewType("PRAYER_PAGE_VIEW_TYPE"),
    showsTranslation: settings.readFlag("PRAYER_SHOW_TRANSLATE") ?? true,
    showsExegesis: settings.readFlag("PRAYER_SHOW_TAFSIR") ?? false,
  };
}
