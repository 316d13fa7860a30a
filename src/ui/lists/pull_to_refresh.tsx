import { useEffect, useRef } from "react";
import { text } from "../../l10n/texts";
import styles from "./pull_to_refresh.module.css";

interface PullToRefreshProps {
  scroller: HTMLElement;
  onRefresh: () => Promise<void>;
}

/** How far the finger moves for each px that the disc follows, and how far the disc comes before it refreshes. */
const resistance = 2;
const triggerDistance = 60;

/** The disc that comes down with the finger at the top of a list. With the keyboard it is a button. */
export function PullToRefresh({ scroller, onRefresh }: PullToRefreshProps) {
  const disc = useRef<HTMLButtonElement>(null);
  const refresh = useRef(async () => {});
  refresh.current = async () => {
    const { dataset } = disc.current!;
    if (dataset.phase === "busy") return;
    dataset.phase = "busy";
    try {
      await onRefresh();
    } finally {
      dataset.phase = "released";
    }
  };

  useEffect(() => {
    const { dataset, style } = disc.current!;
    let startsAt: number | undefined;
    let pulled = 0;
    const release = () => {
      startsAt = undefined;
      style.removeProperty("--pulled");
      dataset.phase = "released";
    };
    const start = ({ touches }: TouchEvent) => {
      if (startsAt !== undefined) release();
      pulled = 0;
      // Two fingers enlarge the page, and one then moves about in it.
      const isEnlarging = touches.length > 1 || window.visualViewport!.scale > 1;
      if (isEnlarging || scroller.scrollTop > 0 || dataset.phase === "busy") return;
      startsAt = touches[0]?.clientY;
    };
    const move = ({ touches }: TouchEvent) => {
      if (startsAt === undefined) return;
      pulled = scroller.scrollTop > 0 ? 0 : Math.max(0, (touches[0]!.clientY - startsAt) / resistance);
      dataset.phase = pulled > 0 ? "pulled" : "released";
      style.setProperty("--pulled", String(Math.min(pulled, triggerDistance + 28)));
    };
    const end = () => {
      if (startsAt === undefined) return;
      release();
      if (pulled >= triggerDistance) void refresh.current();
    };
    const listening = new AbortController();
    const options = { passive: true, signal: listening.signal };
    scroller.addEventListener("touchstart", start, options);
    scroller.addEventListener("touchmove", move, options);
    scroller.addEventListener("touchend", end, options);
    scroller.addEventListener("touchcancel", end, options);
    return () => listening.abort();
  }, [scroller]);

  return (
    <div className={styles.area}>
      <button
        ref={disc}
        type="button"
        className={styles.disc}
        aria-label={text("update")}
        onClick={() => void refresh.current()}
      >
        <svg className={styles.arc} viewBox="0 0 20 20" aria-hidden="true">
          <path d="M10 1.5a8.5 8.5 0 1 1-8.5 8.5" />
        </svg>
      </button>
    </div>
  );
}
