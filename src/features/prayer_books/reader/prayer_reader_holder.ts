import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { RequestHolder } from "../../../core/state/request_holder";
import { readPageViewType, writePageViewType } from "../../../ui/reader/page_view_type";
import type { TextPlace } from "../../../ui/reader/text_place";
import type { PrayerCollection } from "../records/prayer_collection";
import type { PrayerKind } from "../records/prayer_kind";
import { findPrayerPlace, savePrayerLastSeen } from "../records/prayer_last_seen";
import type { PrayerRow, PrayerText } from "../records/prayer_text";
import { readText } from "../sources/prayer_texts";

/** What a reader opens. Links give the number alone. */
export interface PrayerReaderArguments {
  readonly id: number;
  /** The collection of a prayer. */
  readonly book?: PrayerCollection;
  /** The passage to begin with. */
  readonly passage?: number;
  /** Where it was left. */
  readonly goesOn?: boolean;
}

export interface PrayerReaderContent extends PrayerText {
  /** Where the reading begins. */
  readonly start: TextPlace;
}

/** The text that is read. */
export class PrayerReaderHolder extends RequestHolder<PrayerReaderContent> {
  /** `prepare` runs beside the loading, which waits for it. */
  constructor(
    kind: PrayerKind,
    { id, passage, goesOn }: PrayerReaderArguments,
    prepare: () => Promise<void> = async () => {},
  ) {
    super(async (signal) => {
      const [text, left = 0] = await Promise.all([
        readText(kind, id, signal),
        findPrayerPlace(kind, id).catch((error) => void handleGlobalException(error)),
        prepare(),
      ]);
      const found = kind === "sahifehKamel" ? undefined : findPassage(text.rows, passage);
      if (found !== undefined && readPageViewType("PRAYER_PAGE_VIEW_TYPE") === "PageByPage") {
        await writePageViewType("PRAYER_PAGE_VIEW_TYPE", "Scrollable");
      }
      const start = found ?? (goesOn ? left : 0);
      // Who only looks into what he is reading finds back to where he was.
      savePrayerLastSeen({ kind, id, title: text.title, place: found ?? left }).catch(handleGlobalException);
      return { ...text, start };
    });
  }
}

function findPassage(rows: readonly PrayerRow[], passage: number | undefined): number | undefined {
  const place = rows.findIndex(({ kind, id }) => kind === "passage" && id === passage);
  return place < 0 ? undefined : place;
}
