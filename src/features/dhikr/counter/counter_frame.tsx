import { type PointerEvent, type ReactNode, useRef, useState } from "react";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { BackButton } from "../../../ui/controls/top_bar";
import { useBackGuard } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import styles from "./counter_frame.module.css";
import { CounterOptionButton } from "./counter_option_button";
import { countingTaps } from "./counting_taps";

interface CounterView {
  /** The counter fills the screen, and a tap anywhere counts. */
  readonly isFull: boolean;
  setFull(isFull: boolean): void;
  readonly isMenuOpen: boolean;
  setMenuOpen(isOpen: boolean): void;
}

export function useCounterView(): CounterView {
  const [isFull, setFull] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  return { isFull, setFull, isMenuOpen, setMenuOpen };
}

interface CounterFrameProps {
  view: CounterView;
  variant?: "dhikr" | "campaign";
  /** In the top bar. */
  actions?: ReactNode;
  /** Stands above the counter, and is gone while that fills the screen. */
  above: ReactNode;
  /** Stands in the counter's place until there is something to count. */
  waiting?: ReactNode;
  /** Closes what has opened over the counter; undefined while there is nothing. */
  onUncover?: () => void;
  onTap: () => void;
  /** The buttons of the menu. */
  options: ReactNode;
  /** What is counted, and the circle. */
  children: ReactNode;
}

/** The screen of a counter: it can fill all of it, and has a menu of buttons at its lower edge. */
export function CounterFrame({
  view,
  variant = "dhikr",
  actions,
  above,
  waiting,
  onUncover,
  onTap,
  options,
  children,
}: CounterFrameProps) {
  const { isFull, setFull, isMenuOpen, setMenuOpen } = view;
  const isCovered = onUncover !== undefined;
  useBackGuard(isFull, () => setFull(false));
  useBackGuard(isCovered, () => onUncover?.());
  useBackGuard(isMenuOpen, () => setMenuOpen(false));
  const tools = useRef<HTMLDivElement>(null);
  /** A tap beside the open menu closes it, whatever else it does. */
  const leaveMenu = ({ target }: PointerEvent) => {
    if (isMenuOpen && !tools.current?.contains(target as Node)) setMenuOpen(false);
  };
  return (
    <div
      className={styles.backdrop}
      data-full={isFull}
      data-variant={variant}
      onPointerDownCapture={leaveMenu}
    >
      <Screen
        name={variant === "dhikr" ? text("dhikr_counter") : undefined}
        background="transparent"
        leading={<BackButton color="var(--bar-ink)" />}
        actions={!isFull && actions}
      >
        <div className={styles.page} {...(isFull && countingTaps(onTap))}>
          <div className={styles.above} inert={isFull}>
            {above}
          </div>
          {isCovered && (
            <button type="button" className={styles.shade} aria-label={text("cancel")} onClick={onUncover} />
          )}
          <div className={styles.area} inert={isCovered}>
            {waiting ?? children}
          </div>
          <div ref={tools} className={styles.tools} inert={isCovered} hidden={waiting !== undefined}>
            {isMenuOpen ? (
              options
            ) : (
              <Pressable
                className={styles.full}
                radius={15}
                background="var(--accent-teal)"
                aria-label={text("show_full_screen")}
                aria-pressed={isFull}
                onPress={() => setFull(!isFull)}
              >
                <Icon name={isFull ? "zoom_in" : "zoom_out_outline"} size={24} />
              </Pressable>
            )}
            {!isFull && (
              <CounterOptionButton
                icon="hamber_menu_2"
                label="منو"
                active={isMenuOpen}
                onPress={() => setMenuOpen(!isMenuOpen)}
              />
            )}
          </div>
        </div>
      </Screen>
    </div>
  );
}
