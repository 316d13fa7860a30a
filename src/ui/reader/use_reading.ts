import { useEffect, useEffectEvent, useMemo, useRef } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import { useKeepScreenOn } from "../media/use_keep_screen_on";
import { useRoute } from "../screen/route_context";
import { useHolderState } from "../screen/use_holder";
import { ReadingHolder } from "./reading_holder";
import type { TextPlace } from "./text_place";

/** The phone may end the app without a word, and then the place that was kept last counts. */
const keepingInterval = 3000;

/**
 * The reading of a text that is cut into `pages` of rows, or has them all on one; cut anew, it stays at its place.
 * `keepPlace` is told of each new place, and whether the end is in view there, every few seconds and when the text goes
 * out of sight.
 */
export function useReading(
  pages: readonly (readonly unknown[])[],
  start: TextPlace,
  keepPlace: (place: TextPlace, isReadToEnd: boolean) => unknown,
): ReadingHolder {
  const route = useRoute();
  const last = useRef<ReadingHolder>(undefined);
  const kept = useRef(start);
  const tellPlace = useEffectEvent(keepPlace);
  const reading = useMemo(() => {
    const rowCounts = pages.map(({ length }) => length);
    return new ReadingHolder(rowCounts, last.current?.place ?? kept.current);
  }, [pages]);

  useEffect(() => {
    last.current = reading;
    const keep = () => {
      if (reading.closed || reading.place === kept.current) return;
      kept.current = reading.place;
      tellPlace(kept.current, reading.isReadToEnd);
    };
    const keeping = setInterval(keep, keepingInterval);
    const leave = () => {
      if (!document.hidden) return;
      reading.stopAutoScroll();
      keep();
    };
    document.addEventListener("visibilitychange", leave);
    // Another screen lies over the text.
    const unsubscribe = appNavigator().subscribe(
      () => appNavigator().topScreen === route || reading.stopAutoScroll(),
    );
    void route.closed.then(keep);
    return () => {
      clearInterval(keeping);
      unsubscribe();
      document.removeEventListener("visibilitychange", leave);
      reading.close();
    };
  }, [reading, route]);

  useKeepScreenOn(useHolderState(reading).autoScrolls);
  return reading;
}
