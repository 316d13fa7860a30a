import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { quranPlaceColumns as columns, type QuranLocation } from "../records/quran_location";
import type { QuranAudioKind, QuranRecitation } from "../records/quran_recitation";
import type { QuranVerse } from "../records/quran_verse";

export interface QuranExegete {
  readonly id: number;
  readonly name: string;
}

/** An exegete's words on a verse. */
interface QuranVerseExegesis {
  readonly verse: number;
  readonly exegete: number;
  readonly description: string;
}

/** What the reader shows and plays of one place. */
export interface QuranVerseSet {
  readonly verses: readonly QuranVerse[];
  readonly recitations: readonly QuranRecitation[];
  readonly exegetes: readonly QuranExegete[];
  readonly exegeses: readonly QuranVerseExegesis[];
}

/** The tables of the recordings: of pages, and of whole places. */
const recordings: Readonly<Record<QuranAudioKind, Partial<Record<QuranLocation["kind"], string>>>> = {
  normalReader: { page: "pageReader" },
  normalReaderFull: { sura: "soreReader", juz: "sectionReader", hezb: "hezbReader" },
  statementReader: { page: "page_statement_reader" },
  statementReaderFull: {
    sura: "soreStatementReader",
    juz: "sectionStatementReader",
    hezb: "hezbStatementReader",
  },
};

export async function loadQuranVerses(location: QuranLocation): Promise<QuranVerseSet> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const [verses, exegetes, ...recitations] = await Promise.all([
    findVerses(location),
    database.query<QuranExegete>("SELECT id, name FROM exegete ORDER BY id"),
    findRecitations("normalReaderFull", location),
    findRecitations("normalReader", location),
    findRecitations("statementReaderFull", location),
    findRecitations("statementReader", location),
  ]);
  const exegeses = exegetes.length > 0 ? await findExegeses(verses.map(({ id }) => id)) : [];
  return { verses, recitations: recitations.flat(), exegetes, exegeses };
}

/** They come as one text: hundreds of rows with a dozen values take ten times as long on their way out of SQLite. */
async function findVerses({ kind, number }: QuranLocation): Promise<QuranVerse[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const [row] = await database.query<{ verses: string }>(
    `SELECT json_group_array(json_object(
       'id', verse.id, 'sura', sore_id, 'suraName', sore.name, 'number', weight, 'page', page_id,
       'juz', section_id, 'hezb', hezb, 'arabicText', ifnull(arabicText, ''),
       'persianText', ifnull(persianText, ''), 'isMahdavi', json(iif(isMahdavi = 1, 'true', 'false')),
       'mahdaviDescription', ifnull(mahdaviDescription, '')
     ) ORDER BY sore_id, page_id, weight) AS verses
     FROM verse JOIN sore ON sore.id = sore_id WHERE ${columns[kind]} = ?`,
    [number],
  );
  return JSON.parse(row!.verses);
}

async function findRecitations(
  kind: QuranAudioKind,
  location: QuranLocation,
): Promise<readonly QuranRecitation[]> {
  const ofPages = recordings[kind].page;
  const table = ofPages ?? recordings[kind][location.kind];
  if (!table) return [];
  const column = columns[location.kind];
  const [reciters, reciter] = kind.startsWith("normal")
    ? ["reader", "reader_id"]
    : ["statement_reader", "statementReader_id"];
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const rows = await database.query<{ of: number; link: string; id: number; name: string }>(
    `SELECT ${ofPages ? columns.page : column} AS "of", voice AS link, ${reciters}.id, ifnull(name, '') AS name
     FROM ${table} JOIN ${reciters} ON ${reciters}.id = ${reciter}
     WHERE voice <> '' AND ${ofPages ? `page_id IN (SELECT page_id FROM verse WHERE ${column} = ?)` : `${column} = ?`}
     ORDER BY ${table}.id`,
    [location.number],
  );
  return rows.map(({ of, link, id, name }) => ({ kind, of, link, reciter: { id, name } }));
}

async function findExegeses(verses: readonly number[]): Promise<QuranVerseExegesis[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quranExegesis);
  return database.query<QuranVerseExegesis>(
    `SELECT verse_id AS verse, exegete_id AS exegete, description FROM verse_exegesis
     WHERE verse_id IN (SELECT value FROM json_each(?)) AND trim(description) <> '' ORDER BY id`,
    [JSON.stringify(verses)],
  );
}
