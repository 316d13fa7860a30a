import { useEffect } from "react";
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
