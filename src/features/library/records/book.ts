import type { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/texts";
import { parseUrl } from "../../../platform/links/parse_url";
import type { FileItem } from "../../../ui/media/file_tile";
import { fileKindOf } from "../../content/index";

/** A category, an author or a publisher of books. */
export interface BookGroup {
  readonly id: number;
  readonly name: string;
}

export interface BookCategory extends BookGroup {
  readonly bookCount?: number;
}

export interface Book {
  readonly id: number;
  readonly name: string;
  readonly cover?: string;
  readonly authors: readonly string[];
}

export interface BookDetails extends Book {
  readonly summary: string;
  readonly categories: readonly BookGroup[];
  readonly publisher?: BookGroup;
  readonly files: readonly FileItem[];
}

export function readBook(json: JsonRecord): Book | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  return {
    id,
    name: readName(json).trim(),
    cover: json.address("coverImage"),
    authors: json.records("authors", (one) => readName(one).trim()),
  };
}

export function readBookDetails(json: JsonRecord): BookDetails | undefined {
  const book = readBook(json);
  return (
    book && {
      ...book,
      summary: json.text("summary")?.trim() ?? text("no_translate"),
      categories: json.records("categories", readBookGroup),
      publisher: readBookGroup(json.record("publisher")),
      files: json.records("attachments", readBookFile),
    }
  );
}

export function readBookGroup(json: JsonRecord): BookGroup | undefined {
  const id = json.integer("id");
  return id === undefined ? undefined : { id, name: readName(json).replaceAll(/[\r\n]+/g, "") };
}

export function readBookCategory(json: JsonRecord): BookCategory | undefined {
  const group = readBookGroup(json);
  return group && { ...group, bookCount: json.integer("countBook") };
}

const readName = (json: JsonRecord): string => json.text("name") ?? text("no_translate");

/** Apps are no books. */
function readBookFile(json: JsonRecord): FileItem | undefined {
  // Encoded, as phones have noted it with the books that they have downloaded.
  const address = parseUrl(json.address("path") ?? "")?.href;
  if (!address || address.endsWith(".apk")) return undefined;
  return {
    title: json.text("title") ?? text("no_name"),
    address,
    kind: fileKindOf(String(json.integer("type"))),
  };
}
