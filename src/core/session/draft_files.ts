import { openPrivateFiles } from "../../platform/files/open_private_files";
import type { PrivateFiles } from "../../platform/files/private_files";
import { runExclusively } from "../../platform/locks/run_exclusively";
import { JsonRecord } from "../api/json_record";

/** The files of drafts, by their paths among the private files. Those that this window has had are at hand at once. */
export class DraftFiles {
  readonly #known = new Map<string, File>();

  /** Where the file lies that an entry of a stored draft stands for, if it does. */
  static pathIn(entry: unknown): string | undefined {
    return new JsonRecord(entry).text("draftFile");
  }

  find(path: string): File | undefined {
    return this.#known.get(path);
  }

  /** Gives the entry that stands for the file, and its writing, which fails when the phone has no room. */
  keep(file: File): { entry: object; written?: Promise<void> } {
    const known = [...this.#known].find(([, one]) => one === file);
    const path = known?.[0] ?? `drafts/${Date.now()}_${Math.random()}`;
    const entry = { draftFile: path, name: file.name, type: file.type };
    if (known) return { entry };
    this.#known.set(path, file);
    return { entry, written: inTurn(path, (files) => files.write(path, file)) };
  }

  /** Reads a file that an earlier start of the app or another window has kept. */
  async load(entry: unknown): Promise<void> {
    const path = DraftFiles.pathIn(entry);
    if (!path || this.#known.has(path)) return;
    const content = await inTurn(path, (files) => files.read(path));
    const record = new JsonRecord(entry);
    const name = record.text("name") ?? "";
    if (content) this.#known.set(path, new File([content], name, { type: record.text("type") }));
  }

  async drop(path: string): Promise<void> {
    this.#known.delete(path);
    await inTurn(path, (files) => files.remove(path));
  }
}

/** One that is dropped while it is still being written must not come back. */
const inTurn = <T>(path: string, work: (files: PrivateFiles) => Promise<T>) =>
  runExclusively(path, () => work(openPrivateFiles()));
