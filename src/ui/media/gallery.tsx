import { type KeyboardEvent, useLayoutEffect, useRef } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import { IconButton } from "../controls/icon_button";
import { Spinner } from "../controls/spinner";
import { useRoute } from "../screen/route_context";
import styles from "./gallery.module.css";
import { Picture } from "./picture";

/** Shows pictures over the whole screen, the one at `first` at first; the others are a swipe away. */
export function showGallery(addresses: readonly string[], first = 0): void {
  appNavigator().open("dialog", "ImageGalleryScreen", () => <Gallery addresses={addresses} first={first} />);
}

function Gallery({ addresses, first }: { addresses: readonly string[]; first: number }) {
  const route = useRoute();
  const pages = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    pages.current!.children[first]?.scrollIntoView({ behavior: "instant" });
  }, [first]);

  const turnPage = ({ key }: KeyboardEvent) => {
    const { clientWidth } = pages.current!;
    if (key === "ArrowLeft") pages.current!.scrollBy({ left: -clientWidth, behavior: "smooth" });
    if (key === "ArrowRight") pages.current!.scrollBy({ left: clientWidth, behavior: "smooth" });
  };
  return (
    <div
      className={styles.gallery}
      role="dialog"
      aria-modal="true"
      aria-label={text("image")}
      tabIndex={-1}
      onKeyDown={turnPage}
    >
      <div ref={pages} className={styles.pages}>
        {addresses.map((address, place) => (
          <div key={place} className={styles.page}>
            <Picture
              src={address}
              alt={`${text("image")} ${place + 1} / ${addresses.length}`}
              height="100%"
              fit="contain"
              placeholder={<Spinner />}
            />
          </div>
        ))}
      </div>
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
