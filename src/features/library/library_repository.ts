import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl, type QueryParameters } from "../../core/api/api_url";
import type { JsonRecord } from "../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../core/api/read_answer";
import { serviceRegistry } from "../../core/registry/service_registry";
import type { ListSort } from "../../ui/lists/list_sort";
import {
  type Book,
  type BookCategory,
  type BookDetails,
  type BookGroup,
  readBook,
  readBookCategory,
  readBookDetails,
  readBookGroup,
} from "./records/book";

/** Which books a list shows, and in which order. */
export interface BookQuery {
  readonly sort: ListSort;
  readonly authorId?: number;
  readonly publisherId?: number;
  readonly categoryIds?: readonly number[];
  readonly words?: string;
}

/** Where a page of books begins: after a book, or at a page's number. */
interface BookPage {
  readonly lastId?: number;
  readonly page?: number;
  readonly count?: number;
}

const listPaths: Readonly<Record<ListSort, string>> = {
  newest: "book/bookApi/getBooks/",
  chosen: "book/bookApi/getBooks/",
  mostViewed: "book/bookApi/getMostVisitedBooks/",
};

const filterPaths = {
  author: "author/authorApi/getAuthors/",
  publisher: "publisher/publisherApi/getPublishers/",
  category: "category/categoryApi/getBookCategories/",
};

export type BookFilterKind = keyof typeof filterPaths;

export class LibraryRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  async readBooks(query: BookQuery, page: BookPage, signal?: AbortSignal): Promise<readonly Book[]> {
    const { sort, authorId, publisherId, categoryIds, words } = query;
    const parameters = {
      lastId: page.lastId,
      count: page.count,
      author_id: authorId,
      publisher_id: publisherId,
      queryString: words,
      category_id: categoryIds,
      isChosen: sort === "chosen" ? 1 : undefined,
      page: page.page,
    };
    const answer = await this.#get(listPaths[sort], parameters, signal);
    // Without a list there are none.
    return sort === "mostViewed"
      ? answer.records("data", readBook)
      : answer.record("data").records("books", readBook);
  }

  async readBook(id: number, signal?: AbortSignal): Promise<BookDetails> {
    const answer = await this.#get("book/bookApi/getBook/", { book_id: id }, signal);
    return readAnswerItem(answer, readBookDetails);
  }

  async readCategories(signal?: AbortSignal): Promise<readonly BookCategory[]> {
    return readAnswerList(await this.#get(filterPaths.category, {}, signal), readBookCategory);
  }

  /** What the filter offers of a kind. */
  async readGroups(kind: BookFilterKind, signal?: AbortSignal): Promise<readonly BookGroup[]> {
    return readAnswerList(await this.#get(filterPaths[kind], {}, signal), readBookGroup);
  }

  async #get(path: string, query: QueryParameters, signal?: AbortSignal): Promise<JsonRecord> {
    const url = buildApiUrl(path, { lang: true });
    return (await this.#client.getApiRequest(url, { query, signal })).json;
  }
}
