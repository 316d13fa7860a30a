import type { ApplicationTable } from "../../../core/database/application_tables";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { StateHolder } from "../../../core/state/state_holder";
import { type QuranLocationKind, quranPlaceColumns } from "../records/quran_location";

export type QuranMarkKind = QuranLocationKind | "verse";

/** A place or a verse that can be a favourite. A verse is named by its id, which counts through the whole Quran. */
export interface QuranMark {
  readonly kind: QuranMarkKind;
  readonly number: number;
}

/** The numbers of what is marked, newest first. */
type Marks = Readonly<Record<QuranMarkKind, ReadonlySet<number>>>;

const tables = {
  sura: "favorite_sore",
  juz: "favorite_section",
  hezb: "favorite_hezb",
  page: "favorite_page",
  verse: "favorite_verse",
} as const satisfies Record<QuranMarkKind, ApplicationTable>;

const columns = { ...quranPlaceColumns, verse: "verse_id" };

const kinds = Object.keys(tables) as QuranMarkKind[];

/** The user's favourites in the Quran: one state for every screen that shows a star. */
export class QuranMarks extends StateHolder<Marks> {
  constructor() {
    super({ sura: new Set(), juz: new Set(), hezb: new Set(), page: new Set(), verse: new Set() });
  }

  has({ kind, number }: QuranMark): boolean {
    return this.state[kind].has(number);
  }

  /** For each screen that opens with stars: another window may have changed some. */
  async load(): Promise<void> {
    const before = this.state;
    const database = await openApplicationDatabase();
    const rows = await database.query<QuranMark & { id: number }>(
      `${kinds
        .map((kind) => `SELECT '${kind}' AS kind, ${columns[kind]} AS number, id FROM ${tables[kind]}`)
        .join(" UNION ALL ")} ORDER BY id DESC`,
    );
    // The user was faster.
    if (this.state !== before) return this.load();
    const numbersOf = (kind: QuranMarkKind) =>
      new Set(rows.filter((row) => row.kind === kind).map(({ number }) => number));
    this.emit({
      sura: numbersOf("sura"),
      juz: numbersOf("juz"),
      hezb: numbersOf("hezb"),
      page: numbersOf("page"),
      verse: numbersOf("verse"),
    });
  }

  /** Shows the change at once, and takes it back if it can't be kept. */
  async toggle(mark: QuranMark): Promise<void> {
    const isMarked = !this.has(mark);
    const [table, column] = [tables[mark.kind], columns[mark.kind]];
    this.#show(mark, isMarked);
    try {
      const database = await openApplicationDatabase();
      await database.execute(
        isMarked
          ? `INSERT INTO ${table} (${column}) SELECT ?1 WHERE NOT EXISTS (SELECT 1 FROM ${table} WHERE ${column} = ?1)`
          : `DELETE FROM ${table} WHERE ${column} = ?1`,
        [mark.number],
      );
    } catch (error) {
      this.#show(mark, !isMarked);
      throw error;
    }
  }

  #show({ kind, number }: QuranMark, isMarked: boolean): void {
    const others = [...this.state[kind]].filter((other) => other !== number);
    this.emit({ ...this.state, [kind]: new Set(isMarked ? [number, ...others] : others) });
  }
}

export function quranMarks(): QuranMarks {
  serviceRegistry.registerLazyIfAbsent(QuranMarks, () => new QuranMarks());
  return serviceRegistry.get(QuranMarks);
}
