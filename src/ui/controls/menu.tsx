import { type ReactNode, useRef, useState } from "react";
import { text } from "../../l10n/first_texts";
import { showToastMessage } from "../feedback/toast";
import { nextPaint } from "../screen/next_paint";
import { useBackGuard, useRoute } from "../screen/route_context";
import { Icon, type IconName } from "./icon";
import styles from "./menu.module.css";
import type { MenuEntry, MenuList } from "./menu_list";
import { Pressable } from "./pressable";

export type { MenuEntry };

interface MenuProps {
  /** A function is asked each time the menu opens; without entries it does not open. */
  entries: readonly MenuEntry[] | (() => readonly MenuEntry[]);
  /** What opens the menu, in place of the three dots. It is as wide as there is room. */
  children?: ReactNode;
  icon?: IconName;
  /** What a screen reader says. */
  label?: string;
  iconSize?: number;
  iconColor?: string;
  background?: string;
  /** With this, a tap runs it and only a long press opens the menu. */
  onPress?: () => unknown;
  /** Runs with the tap that opens the menu. What it changes is drawn first. */
  onOpen?: () => void;
  /** Leaves what lies around the menu in use: a tap or a swipe there closes it and does its own work besides. */
  inPassing?: boolean;
  /** Closes the menu by itself when nothing happens in it for so many milliseconds. */
  closesAfter?: number;
}

interface ShownMenu {
  readonly entries: readonly MenuEntry[];
  readonly List: typeof MenuList;
}

export function Menu({
  entries,
  children,
  icon = "menu",
  label,
  iconSize = 24,
  iconColor,
  background,
  onPress,
  onOpen,
  inPassing,
  closesAfter,
}: MenuProps) {
  const [shown, setShown] = useState<ShownMenu>();
  const button = useRef<HTMLButtonElement>(null);
  const route = useRoute();
  const open = async () => {
    if (onOpen) {
      onOpen();
      await nextPaint();
    }
    try {
      const { MenuList: List } = await import("./menu_list");
      const current = typeof entries === "function" ? entries() : entries;
      // The user may have gone on while the code was loading.
      if (current.length > 0 && route.isOnTop) setShown({ entries: current, List });
    } catch {
      showToastMessage(text("connection_error"), 3000);
    }
  };
  const close = () => setShown(undefined);
  useBackGuard(shown !== undefined, close);
  return (
    <span className={children ? `${styles.place} ${styles.wide}` : styles.place}>
      <Pressable
        ref={button}
        className={children ? styles.surface : styles.dots}
        splash={children ? "transparent" : "var(--menu-splash)"}
        aria-label={label ?? (children ? undefined : text("more"))}
        aria-haspopup="menu"
        aria-expanded={shown !== undefined}
        onPress={onPress ?? open}
        onLongPress={onPress && open}
      >
        {children ?? <Icon name={icon} size={iconSize} color={iconColor ?? "var(--icon-grey)"} />}
      </Pressable>
      {shown && (
        <shown.List
          entries={shown.entries}
          background={background}
          button={button}
          inPassing={inPassing}
          closesAfter={closesAfter}
          onClose={close}
        />
      )}
    </span>
  );
}
