import { useEffect } from "react";
import { useHolder } from "../../../ui/screen/use_holder";
import { LiveRows } from "./live_rows";

/** `LiveRows` for a screen, which also reads them when the user comes back to the app: what lay ahead may be over. */
export function useLiveRows<Data>(...reads: ConstructorParameters<typeof LiveRows<Data>>): LiveRows<Data> {
  const rows = useHolder(() => new LiveRows(...reads));
  useEffect(() => {
    const look = () => {
      if (document.visibilityState === "visible") void rows.load();
    };
    document.addEventListener("visibilitychange", look);
    return () => document.removeEventListener("visibilitychange", look);
  }, [rows]);
  return rows;
}
