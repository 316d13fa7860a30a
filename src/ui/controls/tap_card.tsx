import type { CSSProperties, ReactNode } from "react";
import { Pressable } from "./pressable";
import styles from "./tap_card.module.css";

interface TapCardProps {
  children: ReactNode;
  /** What a screen reader says for the tap on the card. */
  label: string;
  /** Without it, the card is none to tap. */
  onPress?: () => unknown;
  onLongPress?: () => void;
  /** For a tap that opens and closes what belongs to the card. */
  expanded?: boolean;
  /** Makes a square of it. */
  size?: number;
  radius?: number;
  background?: string;
  /** As in CSS. */
  padding?: string;
}

/** A card that is tapped as a whole and may hold buttons of its own. */
export function TapCard({
  children,
  label,
  onPress,
  onLongPress,
  expanded,
  size,
  radius = 20,
  background,
  padding,
}: TapCardProps) {
  const style: CSSProperties = { width: size, height: size, borderRadius: radius, background, padding };
  return (
    <div className={size ? `${styles.card} ${styles.square}` : styles.card} style={style}>
      {(onPress || onLongPress) && (
        <Pressable
          cover
          aria-label={label}
          aria-expanded={expanded}
          onPress={onPress}
          onLongPress={onLongPress}
        />
      )}
      {children}
    </div>
  );
}
