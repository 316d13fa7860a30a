import {
  memo,
  type ReactNode,
  useDeferredValue,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { onScrollEnd } from "../../platform/scrolling/on_scroll_end";
import styles from "./pager.module.css";

interface PagerProps {
  /** How many pages there are, from 0 on. Without it they go on without end to both sides, below 0 too. */
  count?: number;
  /** The page shown. A new one is turned to: the next and the previous one slide in, any other fades in. */
  selected: number;
  /** A finger has turned more than half of the way to this page. */
  onSelect: (page: number) => void;
  /** It has come to rest on another page, turned by a finger or by `selected`. */
  onSettle?: (page: number) => void;
  renderPage: (page: number) => ReactNode;
  /** Leaves the turning to `selected` alone. */
  locked?: boolean;
  /** Draws a page once it comes into view and keeps it then. Otherwise its neighbours are drawn ahead, the rest dropped. */
  lazy?: boolean;
  /** 0 for pages that may hold nothing for the keyboard, which then turns them by its arrows. */
  tabIndex?: 0;
}

/**
 * How many pages have a place on each side of the middle one, however many there are. Between two turns, the page in
 * view becomes the middle one again.
 */
const reach = 12;

/** In ms, from when the finger leaves the screen. */
const longestTurn = 700;

/** Pages that a finger turns in the reading direction. They are as high as the pager, and scroll for themselves. */
export function Pager({
  count,
  selected,
  onSelect,
  onSettle,
  renderPage,
  locked = false,
  lazy = false,
  tabIndex,
}: PagerProps) {
  const track = useRef<HTMLDivElement>(null);
  const length = Math.min(count ?? Number.POSITIVE_INFINITY, 2 * reach + 1);
  /** The first page that has a place when this one is the middle. */
  const firstAround = (middle: number) =>
    count === undefined ? middle - reach : Math.max(0, Math.min(middle - reach, count - length));
  const [first, setFirst] = useState(firstAround(selected));
  const hasPlace = selected >= first && selected < first + length && (count ?? Infinity) >= first + length;
  if (!hasPlace && first !== firstAround(selected)) setFirst(firstAround(selected));

  // The page in view, or the one that it is turning to: known at once to the handlers, and then drawn.
  const current = useRef(selected);
  const [page, setPage] = useState(selected);
  const [restedOn, setRestedOn] = useState(selected);
  const [seen, setSeen] = useState<readonly number[]>([selected]);
  const show = (next: number, ...besides: number[]) => {
    current.current = next;
    setPage(next);
    const added = [next, ...besides].filter((shown) => !seen.includes(shown));
    if (lazy && added.length > 0) setSeen([...seen, ...added]);
  };

  // The page in view comes first, alone, then its neighbours and the places of all others.
  const middle = useDeferredValue(page, Number.NaN);
  const isAlone = Number.isNaN(middle);
  const start = isAlone ? selected : first;
  const places = isAlone ? 1 : length;

  const isTurningItself = useRef(false);
  /** The page in view, with a fraction while it turns. */
  const pageInView = () => {
    const { scrollLeft, scrollWidth } = track.current!;
    return start + (Math.abs(scrollLeft) * places) / scrollWidth;
  };
  /**
   * The browser looks for the next page from where a finger leaves. A quick one that has crossed the screen may leave
   * beyond that page, so the pages after it are no places to stop at while the finger turns.
   */
  const limitStops = (farthest: number) => {
    // Firefox would take a turn that no finger holds back to the last page as soon as something loads in the next.
    track.current!.style.scrollSnapType = isTurningItself.current ? "none" : "";
    const from = pageInView();
    const slots = track.current!.children as HTMLCollectionOf<HTMLElement>;
    for (const [index, { style }] of [...slots].entries())
      style.scrollSnapAlign = Math.abs(start + index - from) < farthest ? "" : "none";
  };

  /** Ends a turn by a finger that still runs: it would go on to where its page was before. */
  const endFingersTurn = () => {
    const { style } = track.current!;
    style.overflowX = "hidden";
    setTimeout(() => {
      style.overflowX = "";
    }, longestTurn);
  };

  /** The places among which the page has been brought into view. One alone is there by itself. */
  const placed = useRef({ start: selected, places: 1 });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another page or other places of the pages move it
  useLayoutEffect(() => {
    const slot = track.current!.children[selected - start] as HTMLElement | undefined;
    // Where others join the first one, Safari would keep the last of them in view.
    const isPlaced = placed.current.start === start && placed.current.places === places;
    const distance = Math.abs(selected - current.current);
    if (slot) placed.current = { start, places };
    if (!slot || (isPlaced && distance === 0)) return;
    isTurningItself.current = isPlaced && distance === 1;
    if (distance > 1 && Math.abs(pageInView() - Math.round(pageInView())) > 0.01) endFingersTurn();
    show(selected);
    limitStops(Infinity);
    track.current!.scrollTo({
      left: slot.offsetLeft,
      behavior: isTurningItself.current ? "auto" : "instant",
    });
    if (distance > 1) slot.animate({ opacity: [0, 1] }, 200);
  }, [selected, start, places]);

  /** Puts right what something else has moved, such as a far page that was chosen while a turn still ran. */
  const bringIntoPlace = () => {
    const slot = track.current!.children[current.current - start] as HTMLElement | undefined;
    if (!slot || Math.abs(slot.offsetLeft - track.current!.scrollLeft) <= 1) return;
    isTurningItself.current = true;
    track.current!.scrollTo({ left: slot.offsetLeft, behavior: "instant" });
  };
  /** The width for which the page in view stands in its place. It changes when the phone is turned on its side. */
  const placedWidth = useRef(0);
  const fitWidth = useEffectEvent(() => {
    const { clientWidth } = track.current!;
    // Only its height has changed.
    if (clientWidth === placedWidth.current) return;
    if (placedWidth.current > 0) endFingersTurn();
    placedWidth.current = clientWidth;
    bringIntoPlace();
  });

  const follow = () => {
    const { clientWidth, style } = track.current!;
    if (isTurningItself.current || style.overflowX === "hidden") return;
    if (clientWidth !== placedWidth.current) return;
    const place = pageInView();
    const nearest = Math.round(place);
    const isChosen = nearest !== current.current;
    // A fraction of a pixel doesn't bring a page into view.
    show(nearest, Math.floor(place + 0.01), Math.ceil(place - 0.01));
    if (isChosen) onSelect(nearest);
  };
  const settle = useEffectEvent(() => {
    follow();
    isTurningItself.current = false;
    limitStops(Infinity);
    bringIntoPlace();
    const settled = current.current;
    if (Math.abs(settled - first - reach) > reach / 2) setFirst(firstAround(settled));
    if (settled === restedOn) return;
    setRestedOn(settled);
    onSettle?.(settled);
  });
  useLayoutEffect(() => {
    const ignoreRest = onScrollEnd(track.current!, () => settle());
    const sizes = new ResizeObserver(() => fitWidth());
    sizes.observe(track.current!);
    return () => {
      ignoreRest();
      sizes.disconnect();
    };
  }, []);

  const isDrawn = (each: number) =>
    lazy ? seen.includes(each) : each === page || Math.abs(each - middle) <= 1 || each === restedOn;
  return (
    <div
      ref={track}
      className={styles.pager}
      tabIndex={tabIndex}
      data-locked={locked || undefined}
      onScroll={follow}
      // The browser takes the finger over to scroll with it.
      onPointerCancel={() => {
        isTurningItself.current = false;
        // Not quite two: a page at rest may be off by a fraction of a pixel.
        limitStops(1.9);
      }}
    >
      {Array.from({ length: places }, (_, place) => start + place).map((each) => (
        // Browser tests look for what is not hidden, and take no notice of `inert`.
        <div key={each} className={styles.page} inert={each !== page} aria-hidden={each !== page}>
          {isDrawn(each) && <Page page={each} renderPage={renderPage} />}
        </div>
      ))}
    </div>
  );
}

/** Turning draws the pager again, but not the pages that were there before. */
const Page = memo(({ page, renderPage }: { page: number; renderPage: (page: number) => ReactNode }) =>
  renderPage(page),
);
