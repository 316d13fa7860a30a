import { type ReactNode, useState } from "react";
import { Chevron } from "../controls/chevron";
import { Collapse } from "../controls/collapse";
import { Icon, type IconName } from "../controls/icon";
import { markLatin } from "../controls/mark_latin";
import { Spinner } from "../controls/spinner";
import { TapCard } from "../controls/tap_card";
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
  return (
    <section aria-busy={status === "loading"}>
      <TapCard label={title} expanded={open} onPress={onToggle}>
        <div className={styles.head}>
          <Icon name={icon} size={22} color="var(--accent-teal)" />
          <h3 className={styles.title} style={{ fontSize: titleSize }}>
            {markLatin(title)}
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
      <Collapse open={open} duration={300} inCard>
        {hasOpened && <div className={styles.content}>{children()}</div>}
      </Collapse>
    </section>
  );
}
