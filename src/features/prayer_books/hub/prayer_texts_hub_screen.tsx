import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { FitText } from "../../../ui/controls/fit_text";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Screen } from "../../../ui/screen/screen";
import { FavoritesBar } from "../lists/favorites_bar";
import { bookLooks } from "../records/book_looks";
import { LastSeenCard } from "./last_seen_card";
import styles from "./prayer_texts_hub_screen.module.css";

/** The way into all prayer books. */
export const PrayerTextsHubScreen = () => (
  <Screen
    name={text("supplicationsAndPilgrimages")}
    actions={<HomeMenu />}
    footer={<FavoritesBar kind="pray" />}
  >
    <div className={styles.page}>
      <BookTile book="imamZamanSpecial" onPress={openCollection("imamZamanSpecial")} />
      <div className={styles.row}>
        <BookTile book="mafatih" narrow onPress={() => pushScreenRoute("MafatihScreen")} />
        <BookTile book="famousPray" narrow onPress={openCollection("famousPray")} />
        <BookTile book="activityPray" narrow onPress={openCollection("activityPray")} />
      </div>
      <div className={styles.row}>
        <BookTile book="nahjolbalagheh" count={800} onPress={() => pushScreenRoute("NahjolbalagheScreen")} />
        <BookTile book="sahifeSajadiye" count={326} onPress={() => pushScreenRoute("SahifehScreen")} />
      </div>
      <LastSeenCard />
    </div>
  </Screen>
);

const openCollection = (book: "imamZamanSpecial" | "famousPray" | "activityPray") => () =>
  pushScreenRoute("PrayerCollectionScreen", { book });

interface BookTileProps {
  book: PrayerBookDatabase;
  /** Puts the icon over the name. */
  narrow?: boolean;
  /** How many texts the book has. */
  count?: number;
  onPress: () => unknown;
}

function BookTile({ book, narrow, count, onPress }: BookTileProps) {
  const { name, icon, color } = bookLooks[book];
  return (
    <Pressable className={styles.tile} radius={20} data-narrow={narrow} onPress={onPress}>
      <span className={styles.text}>
        <strong className={styles.name}>
          <FitText size={13} smallest={9} lines={4}>
            {text(name)}
          </FitText>
        </strong>
        {count !== undefined && <span className={styles.count}>{text("a_total_of_items", count)}</span>}
      </span>
      <span className={styles.icon} style={{ background: color }}>
        <Icon name={icon} size={narrow ? 26 : 30} />
      </span>
    </Pressable>
  );
}
