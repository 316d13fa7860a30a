import { PagedItems } from "../../ui/lists/paged_items";
import { type BookQuery, LibraryRepository } from "./library_repository";
import type { Book } from "./records/book";

const foundPerPage = 30;

/** Books page by page. A search counts its pages, every other list goes on after its last book. */
export function createBookList(query: BookQuery): PagedItems<Book, number | undefined> {
  const fetchFound = async (page = 1, signal?: AbortSignal) => {
    const place = { page: query.words?.trim() ? page : undefined, count: foundPerPage };
    return { items: await new LibraryRepository().readBooks(query, place, signal), next: page + 1 };
  };
  const fetchAfter = async (lastId?: number, signal?: AbortSignal) => {
    const items = await new LibraryRepository().readBooks(query, { lastId }, signal);
    return { items, next: items.at(-1)?.id };
  };
  return new PagedItems(query.words ? fetchFound : fetchAfter, undefined, ({ id }) => id);
}
