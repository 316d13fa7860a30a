import { useEffect, useState } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import type { Route } from "../../core/navigation/navigator";
import { text } from "../../l10n/texts";
import { letDisplayTurn } from "../../platform/full_screen/full_screen";
import { Icon } from "../controls/icon";
import { IconButton } from "../controls/icon_button";
import { Spinner } from "../controls/spinner";
import { arrowStep } from "../inputs/arrow_step";
import { Pager } from "../lists/pager";
import { useRoute } from "../screen/route_context";
import styles from "./gallery.module.css";
import { Picture } from "./picture";

/** Shows pictures over the whole screen, the one at `first` at first; the others are a swipe away. */
export const showGallery = (addresses: readonly string[], first = 0): Route<void> =>
  appNavigator().open("dialog", "ImageGalleryScreen", () => <Gallery addresses={addresses} first={first} />);

function Gallery({ addresses, first }: { addresses: readonly string[]; first: number }) {
  const route = useRoute();
  const [selected, setSelected] = useState(first);
  useEffect(letDisplayTurn, []);
  const turnTo = (place: number) => setSelected(Math.min(Math.max(place, 0), addresses.length - 1));
  return (
    <div
      className={styles.gallery}
      role="dialog"
      aria-modal="true"
      aria-label={text("image")}
      tabIndex={-1}
      onKeyDown={(event) => turnTo(selected + arrowStep(event))}
    >
      <Pager
        count={addresses.length}
        selected={selected}
        onSelect={setSelected}
        renderPage={(place) => (
          <div className={styles.page}>
            <Picture
              src={addresses[place]}
              alt={`${text("image")} ${place + 1} / ${addresses.length}`}
              height="100%"
              fit="contain"
              placeholder={<Spinner />}
              grounded
            />
          </div>
        )}
      />
      <div className={styles.bar}>
        <IconButton icon="back" color="white" label={text("back")} onPress={() => route.close()} />
      </div>
      {addresses.length > 1 && (
        <div className={styles.hint}>
          {text("slide")}
          <Icon name="tap" size={25} />
        </div>
      )}
    </div>
  );
}
