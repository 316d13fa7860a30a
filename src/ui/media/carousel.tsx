import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { Pager } from "../lists/pager";
import styles from "./carousel.module.css";

interface CarouselProps<Item> {
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  /** What a screen reader calls it. */
  label: string;
  /** Width divided by height of the whole, for one without a height. */
  ratio?: number;
  height?: number;
}

const pause = 4000;

/** Pictures that change by themselves and can be swiped round and round, with a dot for each. One stands still. */
export function Carousel<Item>({ items, renderItem, label, ratio = 78 / 29, height }: CarouselProps<Item>) {
  const view = useRef<HTMLDivElement>(null);
  const isHeld = useRef(false);
  const [page, setPage] = useState(0);
  const moves = items.length > 1;
  /** They come again and again, to both sides. */
  const indexOn = (each: number) => ((each % items.length) + items.length) % items.length;

  // Each change of page, by the finger too, starts the time anew. The timer of a `useEffect` may outlive the pictures.
  useLayoutEffect(() => {
    if (!moves || matchMedia("(prefers-reduced-motion: reduce)").matches) return;
    const timer = setInterval(() => {
      const { activeElement, visibilityState } = document;
      const isRead = view.current!.contains(activeElement) && activeElement?.matches(":focus-visible");
      // Under another screen it would take its time from that.
      const isSeen = visibilityState === "visible" && (view.current!.checkVisibility?.() ?? true);
      if (isSeen && !isRead && !isHeld.current) setPage(page + 1);
    }, pause);
    return () => clearInterval(timer);
  }, [moves, page]);

  return (
    <section aria-label={label} aria-roledescription="carousel">
      <div
        ref={view}
        className={styles.view}
        style={{ height, aspectRatio: height ? undefined : ratio }}
        onTouchStart={() => {
          isHeld.current = true;
        }}
        onTouchEnd={({ touches }) => {
          isHeld.current = touches.length > 0;
        }}
        onTouchCancel={() => {
          isHeld.current = false;
        }}
      >
        {moves ? (
          <Pager
            selected={page}
            onSelect={setPage}
            renderPage={(each) => renderItem(items[indexOn(each)]!, indexOn(each))}
          />
        ) : (
          items.map(renderItem)
        )}
      </div>
      {moves && (
        <div className={styles.dots} aria-hidden="true">
          {items.map((_, index) => (
            <span key={index} className={styles.dot} data-selected={index === indexOn(page) || undefined} />
          ))}
        </div>
      )}
    </section>
  );
}
