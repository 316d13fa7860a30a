import { type KeyboardEvent, type ReactNode, useId, useState } from "react";
import { Icon, type IconName } from "../controls/icon";
import styles from "./tabs.module.css";

export interface Tab {
  readonly title: string;
  readonly icon?: IconName;
  /** What the tab shows. It is drawn when the tab is first chosen, and keeps its state from then on. */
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
}

/** The tabs of a screen and, where the tabs have them, their contents. */
export function Tabs({ tabs, selected, onSelect, look = "bar", inset = 0, height, label }: TabsProps) {
  const id = useId();
  const [own, setOwn] = useState(0);
  const current = selected ?? own;
  const [seen, setSeen] = useState<readonly number[]>([current]);
  if (!seen.includes(current)) setSeen([...seen, current]);

  const select = (index: number) => {
    if (index === current) return;
    setOwn(index);
    onSelect?.(index);
  };
  const moveByKey = (event: KeyboardEvent<HTMLElement>) => {
    const towardsEnd = getComputedStyle(event.currentTarget).direction === "rtl" ? "ArrowLeft" : "ArrowRight";
    const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: -1, [towardsEnd]: 1 };
    const step = steps[event.key];
    if (step === undefined) return;
    const next = (current + step + tabs.length) % tabs.length;
    select(next);
    (event.currentTarget.children[next] as HTMLElement).focus();
  };
  const hasContents = tabs.some(({ content }) => content);
  return (
    <div className={hasContents ? `${styles.tabs} ${styles.filled}` : styles.tabs}>
      <div
        className={`${styles.list} ${styles[look]}`}
        style={look === "bar" ? { height, marginInline: inset } : { height, paddingInline: inset }}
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
            onClick={(event) => {
              select(index);
              event.currentTarget.scrollIntoView({ behavior: "smooth", block: "nearest", inline: "nearest" });
            }}
          >
            <span className={styles.title}>
              {icon && <Icon name={icon} size={16} />}
              {title}
            </span>
          </button>
        ))}
      </div>
      {tabs.map(
        ({ content }, index) =>
          content && (
            <div
              key={index}
              className={styles.panel}
              role="tabpanel"
              id={`${id}-panel-${index}`}
              aria-labelledby={`${id}-tab-${index}`}
              hidden={index !== current}
            >
              {seen.includes(index) && content}
            </div>
          ),
      )}
    </div>
  );
}
