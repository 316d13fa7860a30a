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
  /** The passage to begin with; 0 is the head of the text. */
  readonly passage?: number;
}

export interface PrayerReaderContent extends PrayerText {
  /** Where the reading begins. */
  readonly start: TextPlace;
}

/** The text that is read. It opens at the passage asked for, or where it was left. */
export class PrayerReaderHolder extends RequestHolder<PrayerReaderContent> {
  /** `prepare` runs beside the loading, which waits for it. */
  constructor(
    kind: PrayerKind,
    { id, passage }: PrayerReaderArguments,
    prepare: () => Promise<void> = async () => {},
  ) {
    super(async (signal) => {
      const [text, left] = await Promise.all([
        readText(kind, id, signal),
        findPrayerPlace(kind, id).catch(handleGlobalException),
        prepare(),
      ]);
      const found = kind === "sahifehKamel" ? undefined : findPassage(text.rows, passage);
      if (found !== undefined && readPageViewType("PRAYER_PAGE_VIEW_TYPE") === "PageByPage") {
        await writePageViewType("PRAYER_PAGE_VIEW_TYPE", "Scrollable");
      }
      const start = passage === 0 ? 0 : (found ?? (left || 0));
      savePrayerLastSeen({ kind, id, title: text.title, place: start }).catch(handleGlobalException);
      return { ...text, start };
    });
  }
}

function findPassage(rows: readonly PrayerRow[], passage: number | undefined): number | undefined {
  const place = rows.findIndex(({ kind, id }) => kind === "passage" && id === passage);
  return place < 0 ? undefined : place;
}
