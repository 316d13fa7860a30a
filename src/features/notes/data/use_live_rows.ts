import { useEffect } from "react";
import { DueTimer } from "../../../platform/timers/due_timer";
import { onNewDay } from "../../../ui/dates/on_new_day";
import { useHolder } from "../../../ui/screen/use_holder";
import { useReturn } from "../../../ui/screen/use_return";
import { LiveRows } from "./live_rows";

/**
 * `LiveRows` for a screen, which also reads them when the user comes back to the app and when another day begins: what
 * lay ahead may be over.
 */
export function useLiveRows<Data>(...reads: ConstructorParameters<typeof LiveRows<Data>>): LiveRows<Data> {
  const rows = useHolder(() => new LiveRows(...reads));
  useReturn(rows.load);
  useEffect(() => onNewDay(rows.load), [rows]);
  return rows;
}

/** Reads the rows anew once the first of these moments has come: what lay ahead is over then. */
export function useDueRows(rows: LiveRows<unknown>, moments: readonly (number | undefined)[]): void {
  useEffect(() => {
    const ahead = moments.filter((moment) => moment !== undefined && moment > Date.now()) as number[];
    if (ahead.length === 0) return;
    const timer = new DueTimer(rows.load);
    timer.set(ahead);
    return () => timer.stop();
  }, [rows, moments]);
}
