import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import type { TextPlace } from "../../../ui/reader/text_place";
import { type QuranLocation, readQuranLocation } from "./quran_location";

/** What was read last, and how far. */
export interface QuranLastSeenRecord {
  readonly title: string;
  readonly location: QuranLocation;
  readonly place: TextPlace;
}

/** Stored by their places in this list. */
const kinds = ["sura", "juz", "hezb", "page"] as const;

const settings = () => serviceRegistry.get(SettingsStore);

export async function saveQuranLastSeen({ title, location, place }: QuranLastSeenRecord): Promise<void> {
  await Promise.all([
    settings().write("last_seen_quran_type", kinds.indexOf(location.kind)),
    settings().write("last_seen_quran_id", location.number),
    settings().write("last_seen_quran_title", title),
    settings().write("last_seen_quran_scroll_offset", place),
  ]);
}

/** Remembers how far a place was read, unless another one was opened since. */
export async function saveQuranLastPlace(location: QuranLocation, place: TextPlace): Promise<void> {
  if (readQuranLastPlace(location) === undefined) return;
  await settings().write("last_seen_quran_scroll_offset", place);
}

/** How far a place was read, if it is the one that was opened last. */
export function readQuranLastPlace({ kind, number }: QuranLocation): TextPlace | undefined {
  const last = readQuranLastSeen();
  return last?.location.kind === kind && last.location.number === number ? last.place : undefined;
}

export function readQuranLastSeen(): QuranLastSeenRecord | undefined {
  const kind = kinds[settings().readNumber("last_seen_quran_type") ?? -1];
  const location = kind && readQuranLocation({ [kind]: settings().readNumber("last_seen_quran_id") });
  const title = settings().readText("last_seen_quran_title")?.trim();
  if (!location || !title) return undefined;
  return { title, location, place: settings().readNumber("last_seen_quran_scroll_offset") ?? 0 };
}
