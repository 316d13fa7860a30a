import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { LabelButton } from "../../../ui/controls/label_button";
import type { PrayerKind } from "../records/prayer_kind";
import styles from "./favorites_bar.module.css";

/** At the foot of the prayer books' pages: the way to the favourites, those of this kind first, and to the counter. */
export const FavoritesBar = ({ kind }: { kind: PrayerKind }) => (
  <footer className={styles.bar}>
    <GradientButton
      label={text("favorid_list")}
      icon="star_outlined"
      iconSize={20}
      fontSize={12}
      height={55}
      margin={0}
      radius={15}
      onPress={() => pushScreenRoute("PrayerFavoritesScreen", { kind })}
    />
    <LabelButton
      label={text("go_to_recitation")}
      icon="arrow_left"
      iconAtEnd
      iconSize={20}
      iconColor="var(--accent-teal)"
      radius={15}
      border="1.5px solid var(--border-line)"
      padding="0 15px"
      onPress={() => pushScreenRoute("counter_screen")}
    />
  </footer>
);
