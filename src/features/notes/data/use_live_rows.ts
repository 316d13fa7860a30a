import { useHolder } from "../../../ui/screen/use_holder";
import { useReturn } from "../../../ui/screen/use_return";
import { LiveRows } from "./live_rows";

/** `LiveRows` for a screen, which also reads them when the user comes back to the app: what lay ahead may be over. */
export function useLiveRows<Data>(...reads: ConstructorParameters<typeof LiveRows<Data>>): LiveRows<Data> {
  const rows = useHolder(() => new LiveRows(...reads));
  useReturn(rows.load);
  return rows;
}
