import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { LabelButton } from "../../../ui/controls/label_button";
import { TapCard } from "../../../ui/controls/tap_card";
import { useHolderState } from "../../../ui/screen/use_holder";
import { lastSeenBook, lastSeenTitle, openLastSeen, useLastSeen } from "../last_seen/use_last_seen";
import styles from "./last_seen_card.module.css";

/** Goes on with the text that was read last, and leads to those before it. */
export function LastSeenCard() {
  const [newest] = useHolderState(useLastSeen()).items;
  if (!newest) return null;
  const book = lastSeenBook(newest);
  return (
    <TapCard
      label={`${text("last_seen")}: ${lastSeenTitle(newest)}`}
      padding="12px 18px"
      onPress={() => openLastSeen(newest)}
    >
      <div className={styles.card}>
        <div className={styles.text}>
          <p className={styles.heading}>{text("last_seen")}</p>
          {book && <p className={styles.line}>{book}</p>}
          <p className={styles.line}>{newest.title}</p>
        </div>
        <LabelButton
          label={text("open_list")}
          icon="arrow_left"
          iconAtEnd
          iconSize={16}
          iconColor="var(--accent-teal)"
          color="var(--accent-text)"
          onPress={() => pushScreenRoute("PrayerLastSeenScreen")}
        />
      </div>
    </TapCard>
  );
}
