import { expect, it } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { JsonRecord } from "../../core/api/json_record";
import { buildSettings } from "../../core/build_settings";
import { createBookList } from "./create_book_list";
import { type BookQuery, LibraryRepository } from "./library_repository";
import { readBook, readBookDetails } from "./records/book";

const queryOf = ({ url }: Request) => Object.fromEntries(new URL(url).searchParams);

it.each<[string, BookQuery, string, object, object]>([
  ["chosen books", { sort: "chosen" }, "getBooks", { isChosen: "1" }, { isChosen: "1", lastId: "182" }],
  [
    "the most viewed of a category",
    { sort: "mostViewed", categoryIds: [2] },
    "getMostVisitedBooks",
    { category_id: "2" },
    { category_id: "2", lastId: expect.any(String) },
  ],
  [
    "a search",
    { sort: "newest", words: "سوره" },
    "getBooks",
    { queryString: "سوره", count: "30", page: "1" },
    { queryString: "سوره", count: "30", page: "2" },
  ],
])("asks for %s page by page", async (_, query, path, first, second) => {
  const { requests } = await startTestSession();
  const books = createBookList(query);
  await books.load();
  const { length } = books.state.items;
  expect(length).toBeGreaterThan(0);
  await books.loadNext();
  expect(requests[0]!.url).toContain(path);
  expect(requests.map(queryOf)[0]).toEqual(first);
  if (length === 30) {
    expect(requests.map(queryOf)[1]).toEqual(second);
    expect(books.state.items.length).toBeGreaterThan(length);
  }
});

it.each([{ data: null }, {}, { data: [] }, { data: {} }, []])("takes %j for no books", async (answer) => {
  await startTestSession({}, () => Response.json(answer));
  const repository = new LibraryRepository();
  for (const sort of ["newest", "mostViewed"] as const) {
    expect(await repository.readBooks({ sort }, {})).toEqual([]);
  }
});

it("finds the books of an author, and a book with its file", async () => {
  const { client } = await startTestSession();
  const repository = new LibraryRepository();
  const [author] = await repository.readGroups("author");
  const [book] = await repository.readBooks({ sort: "newest", authorId: author!.id }, {});
  expect(book!.authors).toEqual([author!.name]);
  const { files, categories } = await repository.readBook(book!.id);
  expect(categories[0]).toMatchObject({ name: "دانستنی‌ها" });
  expect(files).toMatchObject([{ kind: "pdf" }]);
  expect((await client.fetchAnswer("GET", files[0]!.address)).mediaType).toBe("application/pdf");
});

it("reads what the service leaves out, and offers no apps", () => {
  const files = ["https://files.example/آ.pdf", "/b.apk", "/c.APK"].map((path, id) => ({
    id,
    path,
    type: 1,
  }));
  const json = new JsonRecord({
    id: 1,
    authors: [{ name: "\u00a0مریم " }, {}],
    publisher: null,
    attachments: files,
  });
  expect(readBook(json)).toEqual({
    id: 1,
    name: "ترجمه نشده است",
    cover: undefined,
    authors: ["مریم", "ترجمه نشده است"],
  });
  const details = readBookDetails(json)!;
  expect(details.publisher).toBeUndefined();
  expect(details.files.map(({ address }) => address)).toEqual([
    "https://files.example/%D8%A2.pdf",
    `${buildSettings.apiOrigin}/c.APK`,
  ]);
});
