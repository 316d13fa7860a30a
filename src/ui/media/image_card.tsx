import { text } from "../../l10n/texts";
import { Icon, type IconName } from "../controls/icon";
import { markLatin } from "../controls/mark_latin";
import { Pressable } from "../controls/pressable";
import styles from "./image_card.module.css";
import { Picture } from "./picture";

interface ImageCardProps {
  src: string | undefined;
  /** Left out for a photo that stands alone, which then keeps its own proportions. */
  title?: string;
  /** What a screen reader calls a photo without a title. */
  label?: string;
  /** A mark on the picture's corner. */
  badge?: { icon: IconName; color: string };
  onPress?: () => unknown;
}

const photoBadge = { icon: "image", color: "var(--accent-teal)" } as const;

/** An item of a grid: its picture and its title. */
export function ImageCard({
  src,
  title,
  label,
  badge = title ? undefined : photoBadge,
  onPress,
}: ImageCardProps) {
  return (
    <Pressable
      className={styles.card}
      radius={15}
      splash="#ffffff3d"
      aria-label={title ?? label}
      onPress={onPress}
    >
      <div className={styles.picture}>
        <Picture
          src={src}
          radius={15}
          ratio={title ? 1 : undefined}
          failure={src ? undefined : text("no_image")}
        />
        {badge && (
          <span className={styles.badge} style={{ background: badge.color }}>
            <Icon name={badge.icon} size={17} />
          </span>
        )}
      </div>
      {title && <p className={styles.title}>{markLatin(title)}</p>}
    </Pressable>
  );
}
