import type { CSSProperties, ReactNode } from "react";
import styles from "./banner.module.css";
import { Icon, type IconName } from "./icon";
import { inkOn } from "./ink_on";

interface BannerProps {
  /** From the start of the line to its end. */
  colors: readonly [first: string, second: string];
  /** The colour of the pattern on it. */
  tint: string;
  /** The name of the screen, which then has no other one. */
  title?: string;
  titleSize?: number;
  centerTitle?: boolean;
  icon?: IconName;
  iconSize?: number;
  /** Stands in the icon's place. */
  iconElement?: ReactNode;
  /** The colour of the box around the icon. */
  iconBox?: string;
  /** As in CSS. */
  shadow?: string;
  /** Stands over the pattern in place of title and icon. */
  children?: ReactNode;
}

/** The coloured head of a feature's pages. */
export function Banner({
  colors: [first, second],
  tint,
  title,
  titleSize = 16,
  centerTitle,
  icon,
  iconSize = 24,
  iconElement = icon && <Icon name={icon} size={iconSize} />,
  iconBox,
  shadow,
  children,
}: BannerProps) {
  const colors = {
    "--first": first,
    "--second": second,
    "--tint": tint,
    // The first colour lies under most of the text.
    color: inkOn(first, first, second),
    boxShadow: shadow,
  } as CSSProperties;
  return (
    <div className={styles.banner} style={colors}>
      {children ?? (
        <>
          {title && (
            <h1
              className={styles.title}
              style={{ fontSize: titleSize, textAlign: centerTitle ? "center" : undefined }}
            >
              {title}
            </h1>
          )}
          {iconElement && (
            <div className={styles.iconBox} style={{ background: iconBox }}>
              {iconElement}
            </div>
          )}
        </>
      )}
    </div>
  );
}
