import { useEffect, useEffectEvent } from "react";
import { showToastMessage } from "../feedback/toast";
import { useRoute } from "../screen/route_context";

/** Tells who leaves a form, whichever way, what becomes of what he hasn't saved. `find` gives that, if there is any. */
export function useUnsavedNotice(find: () => string | undefined): void {
  const route = useRoute();
  const tell = useEffectEvent(() => {
    const notice = find();
    if (notice) showToastMessage(notice);
  });
  useEffect(() => void route.closed.then(() => tell()), [route]);
}
