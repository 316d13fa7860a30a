import type { EmblaCarouselType } from "embla-carousel";
import { type ReactNode, type RefObject, useEffect, useRef, useState } from "react";
import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { currentLanguage } from "../../l10n/language";
import { untilIdle } from "../../platform/idle/until_idle";
import styles from "./carousel.module.css";

interface CarouselProps<Item> {
  items: readonly Item[];
  itemKey: (item: Item, index: number) => string | number;
  renderItem: (item: Item, index: number) => ReactNode;
  /** What a screen reader calls it. */
  label: string;
  /** Width divided by height of the whole, for one without a height. */
  ratio?: number;
  height?: number;
}

const pause = 4000;

/** Pictures that change by themselves and can be swiped round and round, with a dot for each. One stands still. */
export function Carousel<Item>({
  items,
  itemKey,
  renderItem,
  label,
  ratio = 78 / 29,
  height,
}: CarouselProps<Item>) {
  const moves = items.length > 1;
  const view = useRef<HTMLDivElement>(null);
  const carousel = useMovement(view, moves);
  const [selected, setSelected] = useState(0);

  useEffect(() => {
    if (!carousel) return;
    const showSelected = () => setSelected(carousel.selectedScrollSnap());
    showSelected();
    carousel.on("select", showSelected).on("reInit", showSelected);
    return () => void carousel.off("select", showSelected).off("reInit", showSelected);
  }, [carousel]);

  // Each change of page, by the finger too, starts the time anew.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the selected page restarts the timer
  useEffect(() => {
    if (!carousel || matchMedia("(prefers-reduced-motion: reduce)").matches) return;
    const timer = setInterval(() => {
      const { activeElement, visibilityState } = document;
      const root = carousel.rootNode();
      const isRead = root.contains(activeElement) && activeElement?.matches(":focus-visible");
      // Under another screen it would take its time from that.
      const isSeen = visibilityState === "visible" && (root.checkVisibility?.() ?? true);
      if (isSeen && !isRead) carousel.scrollNext();
    }, pause);
    return () => clearInterval(timer);
  }, [carousel, selected]);

  return (
    <section aria-label={label} aria-roledescription="carousel">
      <div
        ref={view}
        className={styles.view}
        style={{ height, aspectRatio: height ? undefined : ratio }}
        data-moves={moves || undefined}
      >
        <div className={styles.slides}>
          {items.map((item, index) => (
            <div key={itemKey(item, index)} className={styles.slide}>
              {renderItem(item, index)}
            </div>
          ))}
        </div>
      </div>
      {moves && (
        <div className={styles.dots} aria-hidden="true">
          {items.map((item, index) => (
            <span
              key={itemKey(item, index)}
              className={styles.dot}
              data-selected={index === selected || undefined}
            />
          ))}
        </div>
      )}
    </section>
  );
}

/** What moves the slides. Its code comes after the first of them can be seen. */
function useMovement(view: RefObject<HTMLElement | null>, moves: boolean): EmblaCarouselType | undefined {
  const [carousel, setCarousel] = useState<EmblaCarouselType>();
  const { direction } = currentLanguage();
  useEffect(() => {
    if (!moves) return;
    let made: EmblaCarouselType | undefined;
    let isWanted = true;
    const make = async () => {
      await untilIdle(1000);
      const { default: createCarousel } = await import("embla-carousel");
      if (!isWanted) return;
      made = createCarousel(view.current!, { loop: true, direction, duration: 35 });
      setCarousel(made);
    };
    make().catch(handleGlobalException);
    return () => {
      isWanted = false;
      made?.destroy();
      setCarousel(undefined);
    };
  }, [view, moves, direction]);
  return carousel;
}
