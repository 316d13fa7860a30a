import { currentLanguage } from "../../l10n/language";

/** Font families under the names that the settings show, in their order. */
export type FontFamilyNames = Readonly<Record<string, string>>;

const appFamilies = {
  fa: {
    YekanBakh: "یکان",
    IranSans: "ایران سنس",
    Estedad: "استعداد",
    Gandom: "گندم",
    Vazir: "وزیر",
  },
  ar: {
    AdelleSans: "أديل سانس",
    Badr: "بدر",
    Bahji: "باهجي",
    Brando: "براندو",
    Palatino: "بالاتينو",
    Quran: "القرآن",
  },
  ur: {
    Badr: "بدر",
    Bahji: "باهجي",
    Palatino: "بالاتينو",
    Nastaliq: "نستعلیق",
    HF_Nastaliq: "ایچ ایف نستعلیق",
    KhushKhati: "خوش خطی",
  },
  en: { Manrope: "Manrope", Carlito: "Carlito", Peyda: "Peyda", Shadows: "Shadows" },
};

const arabicTextFamilies = {
  fa: { NaskhQurani: "فونت نبی", Neirizi: "فونت نیریزی", Scheherazade: "عثمان طه" },
  ar: { NaskhQurani: "خط النبی", Neirizi: "خط نيريزی", Scheherazade: "عثمان طه" },
  ur: { NaskhQurani: "نبی فونٹ", Neirizi: "نیریزی فونٹ", Scheherazade: "عثمان طه" },
  en: { NaskhQurani: "Nabi Font", Neirizi: "Nirezi Font", Scheherazade: "عثمان طه" },
};

const defaultFamilies = { fa: "YekanBakh", ar: "Palatino", ur: "HF_Nastaliq", en: "Manrope" };

/** The families offered for texts in the language in use. */
export const availableFontFamilies = (): FontFamilyNames => appFamilies[currentLanguage().code];

/** The families offered for the Quran and for prayers. */
export const arabicTextFontFamilies = (): FontFamilyNames => arabicTextFamilies[currentLanguage().code];

/** Whether thin letters of a family differ from its normal ones. */
export const hasThinLetters = (family: string): boolean =>
  [...document.fonts].some(
    (face) => face.family.replaceAll('"', "") === family && Number.parseFloat(face.weight) <= 300,
  );

export const defaultFontFamily = (): string => defaultFamilies[currentLanguage().code];
