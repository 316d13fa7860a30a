import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { prayerBookKeys, prayerBooks } from "../records/prayer_books";
import { type FilterGroup, openGroup, type SectionFilter } from "../records/search_filter";
import type { SearchSection } from "../records/search_section";

type Options = FilterGroup["options"];

/** What a section can be narrowed by, with everything chosen. Some of the lists come from the service. */
export async function loadSectionFilter(section: SearchSection): Promise<SectionFilter> {
  return { section, groups: await groupLoaders[section]() };
}

const category = "دسته‌بندی";

const groupLoaders: Readonly<Record<SearchSection, () => Promise<FilterGroup[]> | FilterGroup[]>> = {
  apps: async () => [
    openGroup("section_id", category, await fetchOptions("homePage/appApi/getSectoinApps/")),
  ],
  prayers: () => [
    openGroup(
      "prayer_section",
      "بخش",
      prayerBookKeys.map((book) => ({ value: book, label: prayerBooks[book].name })),
    ),
    openGroup("search_in", "جستجو از", [
      { value: 0, label: "عنوان" },
      { value: 1, label: "متن دعا" },
      { value: 2, label: "ترجمه" },
      { value: 3, label: "تفسیر" },
    ]),
    ...prayerBookKeys.map((book) => {
      const { name, chapters } = prayerBooks[book];
      const options = chapters.map(([value, label]) => ({ value, label }));
      return openGroup(`prayer_category_${book}`, `باب-${name}`, options, book);
    }),
  ],
  quran: loadQuranGroups,
  courses: () => [
    openGroup("type", "نوع دوره", [
      { value: 0, label: "حضوری" },
      { value: 1, label: "غیرحضوری" },
    ]),
  ],
  dictionary: async () => [
    openGroup(
      "category_id",
      category,
      await fetchOptions("category/categoryApi/getDicCategories/", (item) => item.record("category")),
    ),
  ],
  doubts: async () => [
    openGroup("category_id", category, await fetchOptions("doubt/categoryApi/getCategories/")),
  ],
  ideas: async () => [
    openGroup("category_id", category, await fetchOptions("category/categoryApi/getCategoriesName")),
  ],
  library: async () => {
    const [categories, publishers, authors] = await Promise.all([
      fetchOptions("category/categoryApi/getBookCategories/"),
      fetchOptions("publisher/publisherApi/getPublishers/"),
      fetchOptions("author/authorApi/getAuthors/"),
    ]);
    return [
      openGroup("category_id", category, categories),
      openGroup("publisher_id", "ناشر", publishers),
      openGroup("author_id", "نویسنده", authors),
    ];
  },
  competitions: () => [],
  abstinences: () => [
    openGroup("type", "نوع چله", [
      { value: "private", label: "شخصی" },
      { value: "public", label: "عمومی" },
    ]),
  ],
  contents: async () => {
    const [portals, types] = await Promise.all([
      fetchOptions("portal/portalApi/getPortals/"),
      fetchOptions("category/contentTypeApi/getContentTypes/"),
    ]);
    // The service spells the key of the portals so.
    return [openGroup("potal_id", "منوی هدف", portals), openGroup("contentType_id", "نوع عناوین", types)];
  },
};

/** Some lists lie in "data", some in its own member of that name. */
async function fetchOptions(
  path: string,
  find: (item: JsonRecord) => JsonRecord = (item) => item,
): Promise<Options> {
  const { json } = await serviceRegistry.get(ApiClient).getApiRequest(buildApiUrl(path));
  const holder = json.list("data") ? json : json.record("data");
  if (!holder.list("data")) throw new Error(`No options came from ${path}`);
  return holder.records("data", (item) => {
    const value = find(item).integer("id");
    const label = find(item).text("name")?.trim();
    return value === undefined || !label ? undefined : { value, label };
  });
}

async function loadQuranGroups(): Promise<FilterGroup[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const read = (sql: string) => database.query<Options[number]>(sql);
  const [suras, juz, hizbs, pages] = await Promise.all([
    read("SELECT id AS value, name AS label, names AS otherNames FROM sore ORDER BY id"),
    read("SELECT id AS value, number AS label FROM section ORDER BY id"),
    read("SELECT DISTINCT hezb AS value, hezb AS label FROM verse ORDER BY hezb"),
    read("SELECT id AS value, number AS label FROM page ORDER BY id"),
  ]);
  const named = (options: Options, name: string) =>
    options.map(({ value, label }) => ({ value, label: `${name} ${label}` }));
  return [
    {
      key: "quran_section",
      title: "جستجو داخل",
      options: [
        { value: "juz", label: "جزء" },
        { value: "hizb", label: "حزب" },
        { value: "surah", label: "سوره" },
        { value: "page", label: "صفحه" },
        { value: "verse", label: "آیه" },
      ],
      chosen: ["surah"],
      isSingle: true,
    },
    openGroup("search_in", "جستجو از", [
      { value: "quran_surah_title", label: "عنوان سوره" },
      { value: "verse_text", label: "متن آیه" },
      { value: "exegesis_text", label: "تفسیر" },
      { value: "translation_text", label: "ترجمه" },
    ]),
    openGroup("quran_hizb", "جستجو در حزب", named(hizbs, "حزب"), "hizb"),
    openGroup("quran_juz", "جستجو در جزء", named(juz, "جزء"), "juz"),
    openGroup("quran_surah", "جستجو در سوره", suras, "surah"),
    { ...openGroup("quran_page", "جستجو در صفحات", pages, "page"), isRange: true },
  ];
}
