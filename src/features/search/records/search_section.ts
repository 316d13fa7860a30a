interface SectionTitles {
  readonly title: string;
  /** Stands above what was found in it. */
  readonly ofResults: string;
  /** Where its own title would be too long or in the plural. */
  readonly ofFilter?: string;
}

/** The parts of the app that are searched, in the order in which they are offered. */
const searchSections = {
  apps: { title: "منوها", ofResults: "نتایج مرتبط با منوها" },
  prayers: { title: "ادعیه", ofResults: "نتایج مرتبط با ادعیه" },
  quran: { title: "قرآن", ofResults: "نتایج مرتبط با قرآن" },
  courses: { title: "دوره‌ها", ofResults: "نتایج مرتبط با دوره", ofFilter: "دوره" },
  dictionary: { title: "دیکشنری", ofResults: "نتایج مرتبط با دیکشنری" },
  doubts: { title: "شبهات", ofResults: "نتایج مرتبط با شبهات" },
  ideas: { title: "ایده‌ها", ofResults: "نتایج مرتبط با ایده‌ها", ofFilter: "ایده" },
  library: { title: "کتابخانه", ofResults: "نتایج مرتبط با کتابخانه" },
  competitions: { title: "مسابقات", ofResults: "نتایج مرتبط با مسابقات" },
  abstinences: { title: "چله ترک گناه", ofResults: "نتایج مرتبط با چله", ofFilter: "چله معنوی" },
  contents: { title: "عناوین", ofResults: "نتایج مرتبط با عناوین" },
} as const satisfies Record<string, SectionTitles>;

export type SearchSection = keyof typeof searchSections;

export const allSections = Object.keys(searchSections) as readonly SearchSection[];

export const titlesOf = (section: SearchSection): SectionTitles => searchSections[section];
