import type { Context } from "hono";
import { dictionarySubjects, dictionaryWords } from "../../data/dictionary_words";
import type { StandIn } from "../stand_in";

interface Named {
  readonly id: number;
  readonly name: string;
}

const bookmarkPageSize = 30;

export function addSearchRoutes(service: StandIn): void {
  service.get("category/categoryApi/getDicCategories", () =>
    dictionarySubjects.map((category) => ({ category })),
  );

  service.get("dictionary/dictionaryApi/getDics", (context) => ({
    dictionary: findNamed(context, wordsOfSubjects(context.req.queries("category_id"))).map(
      ({ id, name }) => ({
        id,
        name,
      }),
    ),
  }));

  /** What the user has bookmarked of a kind. The page's number comes as the last id. */
  const bookmarked = (context: Context, key: string, all: readonly Named[]) => {
    const ids = service.bookmarks.itemsOf(service.requireAccount(context), key);
    const start = (Number(context.req.query("lastId") ?? 1) - 1) * bookmarkPageSize;
    return ids.flatMap((id) => all.find((one) => one.id === id) ?? []).slice(start, start + bookmarkPageSize);
  };
  service.get("dictionary/dictionaryApi/getFavoriteDics", (context) =>
    bookmarked(context, "dic_id", dictionaryWords),
  );
}

const wordsOfSubjects = (chosen: readonly string[] | undefined) =>
  dictionaryWords.filter(({ subject }) => !chosen || chosen.includes(String(subject)));

/** One of the others for each, always the same. */
const pick = (others: readonly Named[], { id }: Named): Named => others[id % others.length]!;

/** The page that is asked for of what bears the text and belongs to the chosen others. */
export function findNamed<Item extends Named>(
  context: Context,
  all: readonly Item[],
  filters: Readonly<Record<string, readonly Named[]>> = {},
): readonly Item[] {
  const { req } = context;
  const found = all.filter(
    (one) =>
      one.name.includes(req.query("queryString")?.trim() ?? "") &&
      Object.entries(filters).every(([key, others]) => {
        const chosen = req.queries(key);
        return !chosen || chosen.includes(String(pick(others, one).id));
      }),
  );
  const count = Number(req.query("count") ?? 30);
  const start = (Math.max(Number(req.query("page") ?? 1), 1) - 1) * count;
  return found.slice(start, start + count);
}
