import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { useHolderState } from "../../../ui/screen/use_holder";
import { QuranBanner } from "../quran_banner";
import { readQuranLastSeen } from "../records/quran_last_seen";
import styles from "./last_seen_banner.module.css";

/** Goes on where the Quran was read last. */
export function LastSeenBanner() {
  // Other screens, which lie over this one, may have read on.
  useHolderState(appNavigator());
  const last = readQuranLastSeen();
  if (!last) return null;
  const goOn = () => {
    const { location, place } = readQuranLastSeen() ?? last;
    return pushScreenRoute("QuranReaderScreen", { [location.kind]: location.number, place });
  };
  return (
    <div className={styles.banner}>
      <QuranBanner>
        <div className={styles.text}>
          <Text size={12} lines={1} align="center">
            {text("last_seen")}
          </Text>
          <Text size={14} weight={700} lines={1} align="center">
            {last.title}
          </Text>
        </div>
      </QuranBanner>
      <Pressable cover radius={20} aria-label={`${text("last_seen")} ${last.title}`} onPress={goOn} />
    </div>
  );
}
