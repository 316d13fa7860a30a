import { useEffect, useState, useSyncExternalStore } from "react";
import type { StateHolder } from "../../core/state/state_holder";

/** Makes a screen's state holder with the screen and closes it with the screen. */
export function useHolder<Holder extends { close(): void }>(make: () => Holder): Holder {
  const [holder] = useState(make);
  useEffect(() => () => holder.close(), [holder]);
  return holder;
}

/** The holder's state; the component is drawn again after each change. */
export function useHolderState<State>(holder: StateHolder<State>): State {
  return useSyncExternalStore(holder.subscribe, () => holder.state);
}
