import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import type { SearchedTexts } from "../../prayer_books";

interface PrayerBook {
  readonly name: string;
  readonly texts: SearchedTexts;
  /** The parameter that takes the chosen chapters. Those of Nahj al-Balagha are types. */
  readonly chapterKey?: string;
  /** Their numbers are the service's own; two books may use the same ones. */
  readonly chapters: readonly (readonly [id: number, name: string])[];
}

/** The prayer books that the service searches, in the order in which their results are shown. */
export const prayerBooks: Readonly<Record<PrayerBookDatabase, PrayerBook>> = {
  mafatih: {
    name: "مفاتیح‌الجنان",
    texts: { kind: "mafatih" },
    chapterKey: "mafatihCategory_id",
    chapters: [
      [17, "ادعیه"],
      [18, "اعمال سال"],
      [19, "زیارات"],
      [20, "ملحقات مفاتیح‌الجنان"],
      [21, "رساله باقیات الصالحات"],
    ],
  },
  famousPray: {
    name: "ادعیه مشهور",
    texts: { kind: "pray", collection: "famousPray" },
    chapterKey: "prayerCategory_id",
    chapters: [
      [5, "سوره‌ها"],
      [6, "تعقیبات"],
      [7, "ادعیه روز"],
      [8, "اعمال منتخب"],
      [9, "ادعیه و زیارات مشهور"],
      [10, "مناجات"],
      [11, "سایر"],
    ],
  },
  activityPray: {
    name: "اعمال و اذکار",
    texts: { kind: "pray", collection: "activityPray" },
    chapterKey: "sahifeCategory_id",
    chapters: [
      [19, "اعمال روزهای هفته"],
      [20, "تعقیبات"],
      [21, "اذکار"],
      [22, "اعمال ویژه محرم"],
      [31, "اعمال ویژه صفر"],
      [32, "اعمال ویژه ربیع‌الاول"],
      [33, "اعمال ویژه ربیع‌الثانی"],
      [34, "اعمال ویژه جمادی‌الاول"],
      [35, "اعمال ویژه جمادی‌الثانی"],
      [36, "اعمال ویژه رجب"],
      [37, "اعمال ویژه شعبان"],
      [38, "اعمال ویژه رمضان"],
      [39, "اعمال ویژه شوال"],
      [40, "اعمال ویژه ذی‌القعده"],
      [41, "اعمال ویژه ذی‌الحجه"],
    ],
  },
  sahifeSajadiye: {
    name: "صحیفه سجادیه",
    texts: { kind: "sahifeh" },
    chapterKey: "sahifeCategory_id",
    chapters: [
      [3, "در تسبیح و تنزیه و ثنای پروردگار و توحید و مناجات با او"],
      [4, "دعاهای آن حضرت برای خواسته‌های دنیوی و اخروی"],
      [5, "دعاهای آن حضرت برای زمان‌ها"],
      [6, "دعاهای آن حضرت در اوقات مختلف شبانه‌روز"],
      [7, "دعا و نفرین‌های آن حضرت در مورد اشخاص و گروه‌ها"],
    ],
  },
  imamZamanSpecial: {
    name: "ادعیه مهدوی",
    texts: { kind: "pray", collection: "imamZamanSpecial" },
    chapterKey: "sahifeCategory_id",
    chapters: [
      [12, "ادعیه"],
      [13, "زیارات"],
      [14, "نمازها"],
      [15, "استخاره و نامه"],
      [16, "حرزها و تسبیحات"],
      [17, "توسل"],
      [45, "ادعیه ویژه قنوت"],
    ],
  },
  nahjolbalagheh: {
    name: "نهج‌البلاغه",
    texts: { kind: "nahjol" },
    chapters: [
      [0, "خطبه"],
      [1, "نامه"],
      [2, "حکمت"],
    ],
  },
};

export const prayerBookKeys = Object.keys(prayerBooks) as readonly PrayerBookDatabase[];
