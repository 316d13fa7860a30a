import { lazy, type ReactNode, Suspense, useRef, useState } from "react";
import { text } from "../../l10n/texts";
import { useBackGuard } from "../screen/route_context";
import { Icon } from "./icon";
import styles from "./menu.module.css";
import type { MenuEntry } from "./menu_list";
import { Pressable } from "./pressable";

export type { MenuEntry };

interface MenuProps {
  /** A function is asked each time the menu opens; without entries it does not open. */
  entries: readonly MenuEntry[] | (() => readonly MenuEntry[]);
  /** What opens the menu, in place of the three dots. */
  children?: ReactNode;
  /** What a screen reader says. */
  label?: string;
  iconSize?: number;
  iconColor?: string;
  background?: string;
  /** With this, a tap runs it and only a long press opens the menu. */
  onPress?: () => unknown;
  /** Closes the menu by itself when nothing happens in it for so many milliseconds. */
  closesAfter?: number;
}

const MenuList = lazy(() => import("./menu_list").then((file) => ({ default: file.MenuList })));

export function Menu({
  entries,
  children,
  label,
  iconSize = 24,
  iconColor,
  background,
  onPress,
  closesAfter,
}: MenuProps) {
  const [shown, setShown] = useState<readonly MenuEntry[]>([]);
  const button = useRef<HTMLButtonElement>(null);
  const open = () => setShown(typeof entries === "function" ? entries() : entries);
  const close = () => setShown([]);
  useBackGuard(shown.length > 0, close);
  return (
    <span className={children ? `${styles.place} ${styles.wide}` : styles.place}>
      <Pressable
        ref={button}
        className={children ? styles.surface : styles.dots}
        splash={children ? "transparent" : "var(--menu-splash)"}
        aria-label={label ?? (children ? undefined : text("more"))}
        aria-haspopup="menu"
        aria-expanded={shown.length > 0}
        onPress={onPress ?? open}
        onLongPress={onPress && open}
      >
        {children ?? <Icon name="menu" size={iconSize} color={iconColor ?? "var(--icon-grey)"} />}
      </Pressable>
      {shown.length > 0 && (
        <Suspense>
          <MenuList
            entries={shown}
            background={background}
            button={button}
            closesAfter={closesAfter}
            onClose={close}
          />
        </Suspense>
      )}
    </span>
  );
}
