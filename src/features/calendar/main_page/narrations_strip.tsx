import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { useHolderState } from "../../../ui/screen/use_holder";
import { calendarChanges } from "../data/calendar_changes";
import { loadNarrations } from "../data/narrations";
import styles from "./narrations_strip.module.css";

const pixelsPerSecond = 50;
const restBeforeStart = 2000;

/** Short sayings that run by. A finger holds them and draws them on or back, and so does the keyboard. */
export function NarrationsStrip() {
  const [narrations, setNarrations] = useState<readonly string[]>([]);
  const changes = useHolderState(calendarChanges);
  // Those that run by are left in peace.
  const asks = narrations.length > 0 ? undefined : changes;
  useEffect(() => {
    if (asks !== undefined) loadNarrations().then(setNarrations, handleGlobalException);
  }, [asks]);
  return (
    // Without any it keeps its place: what stands below doesn't jump when the first ones come.
    <div className={styles.strip} tabIndex={narrations.length > 0 ? 0 : undefined}>
      {narrations.length > 0 && <RunningTexts texts={narrations} />}
    </div>
  );
}

function RunningTexts({ texts }: { texts: readonly string[] }) {
  const row = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => run(row.current!), []);
  return (
    <div ref={row} className={styles.texts}>
      {texts.map((text, place) => (
        <span key={place}>
          {text}
          <img src="/images/app_icon.svg" alt="" width={20} height={20} />
        </span>
      ))}
    </div>
  );
}

/**
 * Moves a row that is longer than its place to its end, again and again. Whoever holds it scrolls it, and it runs on
 * from there.
 */
function run(row: HTMLElement): () => void {
  if (matchMedia("(prefers-reduced-motion: reduce)").matches) return () => {};
  const strip = row.parentElement!;
  let running: Animation | undefined;
  let isTouched = false;

  const cancel = () => {
    if (!running) return;
    // The browser keeps an animation that may still call somebody, and with it the row and the whole screen.
    running.onfinish = null;
    running.cancel();
  };
  /** What it has run counts as scrolled from now on. */
  const stop = () => {
    const way = Number.parseFloat(getComputedStyle(row).translate) || 0;
    cancel();
    if (way !== 0) strip.scrollLeft -= way;
  };
  const start = () => {
    const way = row.offsetWidth - strip.offsetWidth - Math.abs(strip.scrollLeft);
    running = row.animate([{}, { translate: `calc(var(--mirror) * ${way}px)` }], {
      duration: (Math.max(0, way) / pixelsPerSecond) * 1000,
      delay: restBeforeStart,
    });
    running.onfinish = () => {
      // Beside one that has ended, Chromium would move the next one by the page's own work, sixty times a second.
      cancel();
      strip.scrollLeft = 0;
      start();
    };
  };
  const follow = () => {
    stop();
    const isHeld = isTouched || strip.matches(":focus-visible");
    if (!isHeld && row.offsetWidth > strip.offsetWidth) start();
  };
  const followFinger = ({ touches }: TouchEvent) => {
    isTouched = touches.length > 0;
    follow();
  };

  const observer = new ResizeObserver(follow);
  observer.observe(row);
  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };
  for (const event of ["scroll", "focus", "blur"]) strip.addEventListener(event, follow, options);
  for (const event of ["touchstart", "touchend", "touchcancel"] as const) {
    strip.addEventListener(event, followFinger, options);
  }
  return () => {
    observer.disconnect();
    listening.abort();
    cancel();
  };
}
