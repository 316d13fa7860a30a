import type { Context } from "hono";

interface Listed {
  readonly id: number;
  readonly category: { readonly id: number };
}

/** Some lists of the service aren't sent at all where there is nothing in them. */
export const unlessEmpty = <Item>(items: readonly Item[]): readonly Item[] | undefined =>
  items.length > 0 ? items : undefined;

/** What a request asks for of a list: by a page's number in searches, by the last item shown in lists. */
export function findPage<Item extends Listed>(
  { req }: Context,
  items: readonly Item[],
  textOf: (item: Item) => string,
): readonly Item[] {
  const { queryString = "", lastId, page = "1", count = "10" } = req.query();
  const categories = req.queries("category_id");
  const found = items.filter(
    (item) =>
      textOf(item).includes(queryString.trim()) &&
      (!categories || categories.includes(String(item.category.id))),
  );
  const start = lastId
    ? found.findIndex(({ id }) => id === Number(lastId)) + 1
    : (Math.max(Number(page), 1) - 1) * Number(count);
  return found.slice(start, start + Number(count));
}
