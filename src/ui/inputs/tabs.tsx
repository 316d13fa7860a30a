import { type KeyboardEvent, type ReactNode, useId, useLayoutEffect, useRef, useState } from "react";
import { Icon, type IconName } from "../controls/icon";
import { Pager } from "../lists/pager";
import { arrowStep } from "./arrow_step";
import styles from "./tabs.module.css";

export interface Tab {
  readonly title: string;
  readonly icon?: IconName;
  /** What the tab shows. It is drawn when it first comes into view, and keeps its state from then on. */
  readonly content?: ReactNode;
}

interface TabsProps {
  tabs: readonly Tab[];
  /** For a screen that holds the choice itself; otherwise the first tab is chosen at first. */
  selected?: number;
  onSelect?: (index: number) => void;
  /** A card with tabs of equal width, or a strip of pills that scrolls. */
  look?: "bar" | "strip";
  /** Space at the sides of the tabs. */
  inset?: number;
  height?: number;
  /** What a screen reader calls the row of tabs. */
  label?: string;
  /** The contents are changed by the tabs alone, not by a swipe. */
  locked?: boolean;
}

/** The tabs of a screen and, where the tabs have them, their contents. */
export function Tabs({
  tabs,
  selected,
  onSelect,
  look = "bar",
  inset = 0,
  height,
  label,
  locked,
}: TabsProps) {
  const id = useId();
  const [own, setOwn] = useState(0);
  const current = selected ?? own;

  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const { children, clientWidth } = list.current!;
    const { offsetLeft, offsetWidth } = children[current] as HTMLElement;
    list.current!.scrollTo({ left: offsetLeft - (clientWidth - offsetWidth) / 2 });
  }, [current]);

  const select = (index: number) => {
    if (index === current) return;
    setOwn(index);
    onSelect?.(index);
  };
  const moveByKey = (event: KeyboardEvent<HTMLElement>) => {
    const step = arrowStep(event);
    if (step === 0) return;
    const next = (current + step + tabs.length) % tabs.length;
    select(next);
    (event.currentTarget.children[next] as HTMLElement).focus();
  };
  const hasContents = tabs.some(({ content }) => content !== undefined);
  return (
    <div className={hasContents ? `${styles.tabs} ${styles.filled}` : styles.tabs}>
      <div
        ref={list}
        className={`${styles.list} ${styles[look]}`}
        style={{ minHeight: height, [look === "bar" ? "marginInline" : "paddingInline"]: inset }}
        role="tablist"
        aria-label={label}
        onKeyDown={moveByKey}
      >
        {tabs.map(({ title, icon, content }, index) => (
          <button
            key={index}
            type="button"
            className={styles.tab}
            role="tab"
            id={`${id}-tab-${index}`}
            aria-selected={index === current}
            aria-controls={content ? `${id}-panel-${index}` : undefined}
            tabIndex={index === current ? 0 : -1}
            onClick={() => select(index)}
          >
            <span className={styles.title}>
              {icon && <Icon name={icon} size={16} />}
              {title}
            </span>
          </button>
        ))}
      </div>
      {hasContents && (
        <div className={styles.contents}>
          <Pager
            lazy
            locked={locked}
            count={tabs.length}
            selected={current}
            onSelect={select}
            renderPage={(index) => (
              <div
                className={styles.panel}
                role="tabpanel"
                id={`${id}-panel-${index}`}
                aria-labelledby={`${id}-tab-${index}`}
              >
                {tabs[index]!.content}
              </div>
            )}
          />
        </div>
      )}
    </div>
  );
}
