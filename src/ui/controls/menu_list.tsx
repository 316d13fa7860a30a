import { DropdownMenu } from "radix-ui";
import { type FocusEvent, type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import { flushSync } from "react-dom";
import { appNavigator } from "../../core/navigation/navigation";
import { currentLanguage } from "../../l10n/language";
import { useInert } from "../screen/use_inert";
import { doubleTapEnd } from "./double_tap";
import { Icon, type IconName } from "./icon";
import styles from "./menu.module.css";

export interface MenuEntry {
  readonly label: string;
  readonly icon?: IconName;
  readonly iconColor?: string;
  readonly onSelect: () => unknown;
  readonly disabled?: boolean;
  /** Says under the label why it cannot be chosen. */
  readonly note?: string;
}

interface MenuListProps {
  entries: readonly MenuEntry[];
  background?: string;
  /** The button that opened the menu and gets the focus back. */
  button: RefObject<HTMLButtonElement | null>;
  inPassing?: boolean;
  closesAfter?: number;
  onClose: () => void;
}

/** The open menu. Its code loads when the first menu opens. */
export function MenuList({ entries, background, button, inPassing, closesAfter, onClose }: MenuListProps) {
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const startTimer = () => {
    clearTimeout(closing.current);
    if (closesAfter !== undefined) closing.current = setTimeout(onClose, closesAfter);
  };
  const startAtOpening = useEffectEvent(startTimer);
  const close = useEffectEvent(onClose);
  useEffect(() => {
    startAtOpening();
    return () => clearTimeout(closing.current);
  }, []);
  // It would lie over whatever opens by itself, such as an azan.
  useEffect(() => appNavigator().subscribe(() => close()), []);

  // The second half of the double tap that has opened it closes nothing.
  const isTapped = useRef(true);
  useEffect(() => {
    void doubleTapEnd().then(() => {
      isTapped.current = false;
    });
  }, []);

  // What lies around it may carry the button away.
  useEffect(() => {
    if (!inPassing) return;
    const follow = ({ target }: Event) => (target as Node).contains(button.current) && close();
    addEventListener("scroll", follow, true);
    return () => removeEventListener("scroll", follow, true);
  }, [inPassing, button]);

  // Screen readers find nothing else meanwhile; so must the keyboard.
  const app = useRef(document.getElementById("root"));
  useInert(app, !inPassing);

  const [byKeyboard] = useState(() => button.current?.matches(":focus-visible"));
  const enter = ({ target, currentTarget: list }: FocusEvent<HTMLElement>) => {
    if (byKeyboard && target === list) list.querySelector<HTMLElement>("[role=menuitem]")?.focus();
  };
  return (
    <DropdownMenu.Root open modal={!inPassing} dir={currentLanguage().direction} onOpenChange={onClose}>
      <DropdownMenu.Trigger asChild>
        <span className={styles.anchor} aria-hidden="true" tabIndex={-1} />
      </DropdownMenu.Trigger>
      <DropdownMenu.Portal>
        <DropdownMenu.Content
          className={styles.list}
          style={{ background }}
          align="end"
          sideOffset={2}
          collisionPadding={12}
          onFocus={enter}
          onPointerMove={startTimer}
          onKeyDown={startTimer}
          onPointerDownOutside={(event) => isTapped.current && !inPassing && event.preventDefault()}
          onCloseAutoFocus={(event) => {
            event.preventDefault();
            button.current?.focus({ preventScroll: true });
          }}
        >
          {entries.map(({ label, icon, iconColor, disabled, note, onSelect }) => (
            <DropdownMenu.Item
              key={label}
              className={styles.entry}
              disabled={disabled}
              onSelect={() => {
                // A dialog that the entry opens takes the focus, which an open menu would keep.
                flushSync(onClose);
                void onSelect();
              }}
            >
              {icon && <Icon name={icon} size={21} color={iconColor ?? "#a2a3bf"} />}
              <span>
                {label}
                {note && <span className={styles.note}>{note}</span>}
              </span>
            </DropdownMenu.Item>
          ))}
        </DropdownMenu.Content>
      </DropdownMenu.Portal>
    </DropdownMenu.Root>
  );
}
