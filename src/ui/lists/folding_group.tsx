import { type ReactNode, useEffect, useRef, useState } from "react";
import { Chevron } from "../controls/chevron";
import { Collapse } from "../controls/collapse";
import { Icon, type IconName } from "../controls/icon";
import { Spinner } from "../controls/spinner";
import { TapCard } from "../controls/tap_card";
import { nextPaint } from "../screen/next_paint";
import styles from "./folding_group.module.css";

interface FoldingGroupProps {
  title: string;
  titleSize?: number;
  icon?: IconName;
  /** How much is in it, in words. */
  count?: string;
  open: boolean;
  onToggle: () => unknown;
  /** What opens has still to come, or could not. */
  status?: "loading" | "error";
  /** Beside the arrow, such as a star. */
  action?: ReactNode;
  /** Drawn when the group opens for the first time. */
  children: () => ReactNode;
}

/** A part of a list that opens in its place. */
export function FoldingGroup({
  title,
  titleSize = 13,
  icon = "folder",
  count,
  open,
  onToggle,
  status,
  action,
  children,
}: FoldingGroupProps) {
  const [hasOpened, setOpened] = useState(open);
  if (open && !hasOpened) setOpened(true);
  const group = useOpenedInView(open);
  return (
    <section ref={group} className={styles.group} aria-busy={status === "loading"}>
      <TapCard label={title} expanded={open} onPress={onToggle}>
        <div className={styles.head}>
          <Icon name={icon} size={22} color="var(--accent-teal)" />
          <h3 className={styles.title} style={{ fontSize: titleSize }}>
            {title}
          </h3>
          {count && <span className={styles.count}>{count}</span>}
          <span className={styles.end}>
            {action}
            {status === "loading" && <Spinner size={18} strokeWidth={2} />}
            {status === "error" && <Icon name="refresh" size={20} color="var(--accent-teal)" />}
            {!status && <Chevron open={open} size={18} />}
          </span>
        </div>
      </TapCard>
      <Collapse open={open} duration={300}>
        {hasOpened && <div className={styles.content}>{children()}</div>}
      </Collapse>
    </section>
  );
}

/** Brings what has just opened into view, at most until its heading is at the top. */
function useOpenedInView(open: boolean) {
  const group = useRef<HTMLElement>(null);
  const wasOpen = useRef(open);
  useEffect(() => {
    const hasOpened = open && !wasOpen.current;
    wasOpen.current = open;
    if (!hasOpened) return;
    let isWanted = true;
    const opening = group.current!.lastElementChild!.getAnimations().map(({ finished }) => finished);
    void Promise.allSettled(opening)
      // The list around it learns its height with the next picture.
      .then(nextPaint)
      .then(() => isWanted && group.current?.scrollIntoView({ block: "nearest", behavior: "smooth" }));
    return () => {
      isWanted = false;
    };
  }, [open]);
  return group;
}
