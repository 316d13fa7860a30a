import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useHolderState } from "../../../ui/screen/use_holder";
import { calendarChanges } from "../data/calendar_changes";
import { loadNarrations, narrationsAwaited } from "../data/narrations";
import styles from "./narrations_strip.module.css";

const pixelsPerSecond = 50;
const restBeforeStart = 2000;

/** Short sayings that run by. A finger on them holds them, and so does the keyboard. */
export function NarrationsStrip() {
  const [narrations, setNarrations] = useState<readonly string[]>();
  const changes = useHolderState(calendarChanges);
  // Those that run by are left in peace.
  const asks = narrations?.length ? undefined : changes;
  // They keep their place until then: what stands below doesn't jump.
  const isAwaited = useHolderState(narrationsAwaited);
  useEffect(() => {
    if (asks === undefined) return;
    const show = (found: readonly string[]) => setNarrations(found.length || !isAwaited ? found : undefined);
    loadNarrations().then(show, (error) => {
      handleGlobalException(error);
      setNarrations([]);
    });
  }, [asks, isAwaited]);
  if (narrations?.length === 0) return null;
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard holds and moves it
    <div className={styles.strip} tabIndex={0}>
      {narrations ? <RunningTexts texts={narrations} /> : <Skeleton lines={1} />}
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

/** Moves a row that is longer than its place to its end, again and again. */
function run(row: HTMLElement): () => void {
  if (matchMedia("(prefers-reduced-motion: reduce)").matches) return () => {};
  let running: Animation | undefined;
  const start = () => {
    running?.cancel();
    const way = row.offsetWidth - row.parentElement!.offsetWidth;
    if (way <= 0) return;
    running = row.animate([{}, { translate: `calc(var(--mirror) * ${way}px)` }], {
      duration: (way / pixelsPerSecond) * 1000,
      delay: restBeforeStart,
      iterations: Number.POSITIVE_INFINITY,
    });
  };
  const observer = new ResizeObserver(start);
  observer.observe(row);
  const hold = () => running?.pause();
  const release = () => running?.play();
  const strip = row.parentElement!;
  const listening = new AbortController();
  const listen = (event: string, listener: () => void) =>
    strip.addEventListener(event, listener, { signal: listening.signal });
  for (const begin of ["pointerdown", "focus"]) listen(begin, hold);
  for (const end of ["pointerup", "pointercancel", "pointerleave", "blur"]) listen(end, release);
  return () => {
    observer.disconnect();
    listening.abort();
    // One that never ends would keep the row, and with it the whole screen.
    running?.cancel();
  };
}
