import { existsSync, openAsBlob } from "node:fs";
import { fileURLToPath } from "node:url";
import type { Context } from "hono";
import { answerWithPicture } from "../picture_answer";
import { Refusal } from "../refusal";
import {
  bookAuthors,
  bookCategories,
  bookPublishers,
  drawCover,
  type SampleBook,
  sampleBooks,
  writeSuraBook,
} from "../samples/books";
import type { StandIn } from "../stand_in";

const pageSize = 30;

/** The library: its books, what they are sorted by, and their files. */
export function addBookRoutes(service: StandIn): void {
  const write = (context: Context, { id, name, author }: SampleBook) => ({
    id,
    name,
    coverImage: service.addressOf(context, `books/${id}.svg`),
    authors: author ? [author] : [],
  });

  service.get("category/categoryApi/getBookCategories", () =>
    bookCategories.map((category) => ({
      ...category,
      countBook: sampleBooks.filter((book) => book.category === category).length,
    })),
  );
  service.get("publisher/publisherApi/getPublishers", () => bookPublishers);
  service.get("author/authorApi/getAuthors", () => bookAuthors);

  service.get("book/bookApi/getBooks", (context) => {
    // Every seventh book has been chosen.
    const all = context.req.query("isChosen")
      ? sampleBooks.filter(({ id }) => id < 5 || id % 7 === 0)
      : sampleBooks;
    return { books: findPage(context, all).map((book) => write(context, book)) };
  });
  service.get("book/bookApi/getMostVisitedBooks", (context) => {
    const byVisits = sampleBooks.toSorted((book, other) => ((book.id * 37) % 101) - ((other.id * 37) % 101));
    return findPage(context, byVisits).map((book) => write(context, book));
  });
  service.get("book/bookApi/getBook", (context) => {
    const book = sampleBooks.find(({ id }) => id === Number(context.req.query("book_id")));
    if (!book) throw new Refusal(404, "این کتاب پیدا نشد.");
    const path = service.addressOf(context, `books/${book.file}`);
    return {
      ...write(context, book),
      summary: book.summary,
      categories: [book.category],
      publisher: book.publisher ?? null,
      attachments: [{ id: book.id, path, type: book.fileType, title: book.name }],
    };
  });

  service.get("stand-in/books/:file{\\d+\\.(svg|txt|pdf)}", async (context) => {
    const name = context.req.param("file")!;
    const id = Number.parseInt(name, 10);
    if (name.endsWith(".svg")) return answerWithPicture(found(drawCover(id)));
    if (name.endsWith(".txt")) return service.answerFile(context, found(writeSuraBook(id)));
    const path = fileURLToPath(new URL(`../samples/books/${name}`, import.meta.url));
    const file = existsSync(path) ? await openAsBlob(path, { type: "application/pdf" }) : undefined;
    return service.answerFile(context, found(file));
  });
}

function found<File>(file: File | undefined): File {
  if (file === undefined) throw new Refusal(404, "پیدا نشد.");
  return file;
}

/** The books that fit the request: a page of that number, or those after the last one shown. */
function findPage({ req }: Context, all: readonly SampleBook[]): readonly SampleBook[] {
  const isWanted = (key: string, group?: { id: number }) => {
    const chosen = req.queries(key);
    return !chosen || chosen.includes(String(group?.id));
  };
  const words = req.query("queryString")?.trim() ?? "";
  const fitting = all.filter(
    ({ name, category, publisher, author }) =>
      name.includes(words) &&
      isWanted("category_id", category) &&
      isWanted("publisher_id", publisher) &&
      isWanted("author_id", author),
  );
  const count = Number(req.query("count") ?? pageSize);
  const after = fitting.findIndex(({ id }) => id === Number(req.query("lastId"))) + 1;
  const start = after || (Math.max(Number(req.query("page") ?? 1), 1) - 1) * count;
  return fitting.slice(start, start + count);
}
