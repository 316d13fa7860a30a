import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { markLatin } from "../../../ui/controls/mark_latin";
import { TapCard } from "../../../ui/controls/tap_card";
import { Picture } from "../../../ui/media/picture";
import { openTarget } from "../../../ui/screen/open_target";
import type { SearchHit } from "../records/search_hit";
import { choosePassage } from "./choose_passage";
import styles from "./hit_row.module.css";

interface HitRowProps {
  hit: SearchHit;
  /** Stands on the page itself, not on a card. */
  onPage?: boolean;
}

/** One thing that was found. A tap opens it. */
export function HitRow({ hit, onPage }: HitRowProps) {
  const { title, subtitle, image, passages = [], isVerse, target } = hit;
  return (
    <TapCard
      label={subtitle ? `${title}، ${subtitle}` : title}
      radius={onPage ? 15 : 12}
      background={onPage ? undefined : "var(--soft-fill)"}
      onPress={() => openTarget(target)}
    >
      <div className={styles.row}>
        {image !== undefined ? (
          <Picture src={image} width={60} height={60} radius={12} failure={<Icon name="image" size={25} />} />
        ) : (
          !onPage && <Icon name="circle_tick" size={18} color="var(--accent-teal)" />
        )}
        <div className={styles.text}>
          <p className={isVerse ? `${styles.title} ${styles.verse}` : styles.title}>{markLatin(title)}</p>
          {subtitle && <p className={styles.subtitle}>{markLatin(subtitle)}</p>}
        </div>
        {passages.length > 1 && (
          <LabelButton
            label="نمایش فراز"
            icon="layer"
            iconSize={15}
            iconColor="var(--selection-blue)"
            color="var(--accent-text)"
            background="color-mix(in srgb, var(--selection-blue) 15%, transparent)"
            fontSize={10}
            gap={4}
            radius={15}
            padding="0 8px"
            style={{ minHeight: 30 }}
            onPress={() => choosePassage(hit)}
          />
        )}
        <Icon name="arrow_left" size={16} color="var(--icon-grey)" />
      </div>
    </TapCard>
  );
}
