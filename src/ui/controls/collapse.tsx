import { type ReactNode, useRef } from "react";
import styles from "./collapse.module.css";
import { useOpenedInView } from "./use_opened_in_view";

interface CollapseProps {
  open: boolean;
  /** Milliseconds. */
  duration?: number;
  /** It is a part of its parent, a card that is brought into view when this opens. */
  inCard?: boolean;
  children: ReactNode;
}

/** Opens and closes what it holds along its height. Closed, it takes neither space nor taps. */
export function Collapse({ open, duration = 400, inCard = false, children }: CollapseProps) {
  const frame = useRef<HTMLDivElement>(null);
  useOpenedInView(frame, inCard && open);
  return (
    <div
      ref={frame}
      className={styles.frame}
      data-open={open || undefined}
      style={{ transitionDuration: `${duration}ms` }}
      inert={!open}
    >
      <div className={styles.content}>{children}</div>
    </div>
  );
}
