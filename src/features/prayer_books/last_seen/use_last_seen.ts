import { useEffect } from "react";
import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { type TextKey, text } from "../../../l10n/texts";
import { PagedItems } from "../../../ui/lists/paged_items";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { type PrayerKind, prayerReaderScreens } from "../records/prayer_kind";
import { listPrayerLastSeenRecords, type PrayerLastSeenRecord } from "../records/prayer_last_seen";

/** What was read last, the newest first, also after other screens, which lie over this one, have read on. */
export function useLastSeen(): PagedItems<PrayerLastSeenRecord> {
  const records = useHolder(
    () =>
      new PagedItems<PrayerLastSeenRecord>(
        async () => ({ items: await listPrayerLastSeenRecords() }),
        0,
        ({ kind, id }) => `${kind} ${id}`,
      ),
  );
  const routes = useHolderState(appNavigator());
  // biome-ignore lint/correctness/useExhaustiveDependencies: read again when a screen opens or closes
  useEffect(() => void records.refresh(), [records, routes]);
  return records;
}

const bookNames: Partial<Record<PrayerKind, TextKey>> = {
  mafatih: "mafatih",
  sahifeh: "sahifeh_sajjadiyeh_community",
  nahjol: "nahj_al_balagha",
  sahifehKamel: "complete_sahifeh_sajjadiyeh",
};

/** The name of a text's book; the collections of prayers have none. */
export function lastSeenBook({ kind }: PrayerLastSeenRecord): string | undefined {
  const name = bookNames[kind];
  return name && text(name);
}

/** The title of a text after the name of its book. */
export function lastSeenTitle(record: PrayerLastSeenRecord): string {
  const book = lastSeenBook(record);
  return book ? `${book} : ${record.title}` : record.title;
}

export const openLastSeen = ({ kind, id }: PrayerLastSeenRecord) =>
  pushScreenRoute(prayerReaderScreens[kind], { id, goesOn: true });
