import { useBackGuard } from "../screen/route_context";
import { useHolder, useHolderState } from "../screen/use_holder";
import { Selection } from "./selection";

/** A screen's selection. While it lasts, going back ends it and leaves the screen open. */
export function useSelection<Key>(): Selection<Key> {
  const selection = useHolder(() => new Selection<Key>());
  useBackGuard(useHolderState(selection) !== undefined, () => selection.end());
  return selection;
}
