import { text } from "../../l10n/texts";
import { Pressable } from "../controls/pressable";
import { FilledGrid } from "../lists/filled_grid";
import { BlockTitle } from "./block_title";
import { showGallery } from "./gallery";
import { Picture } from "./picture";
import styles from "./picture_grid.module.css";

interface PictureGridProps {
  title?: string;
  /** The addresses of the pictures shown here. */
  pictures: readonly string[];
  /** All pictures of the same content, through which the user can swipe once one is open. */
  all?: readonly string[];
  /** Those of a gallery are squares. One that stands alone in the text is seen whole. */
  isGallery?: boolean;
}

/** Pictures of a text, each of which opens over the whole screen. */
export function PictureGrid({ title, pictures, all = pictures, isGallery = true }: PictureGridProps) {
  const renderPicture = (address: string, place: number) => (
    <Pressable
      className={styles.picture}
      radius={15}
      splash="#ffffff3d"
      aria-label={`${text("image")} ${place + 1}`}
      onPress={() =>
        all.includes(address) ? showGallery(all, all.indexOf(address)) : showGallery([address])
      }
    >
      <Picture src={address} radius={15} ratio={isGallery ? 1 : undefined} grounded />
    </Pressable>
  );
  return (
    <div>
      <BlockTitle>{title}</BlockTitle>
      {pictures.length === 1 ? (
        renderPicture(pictures[0]!, 0)
      ) : (
        <FilledGrid items={pictures} itemKey={(_, place) => place} renderItem={renderPicture} />
      )}
    </div>
  );
}
