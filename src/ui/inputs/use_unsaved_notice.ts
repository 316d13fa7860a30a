import { useEffect, useEffectEvent } from "react";
import { showToastMessage } from "../feedback/toast";
import { useRoute } from "../screen/route_context";

/**
 * Tells who leaves a screen or a dialog, whichever way, what becomes of what he hasn't saved. One that closes with a result
 * has handed it on. The usual notice is true of forms that keep their draft.
 */
export function useUnsavedNotice(
  isUnsaved: () => boolean,
  notice = "نوشتهٔ شما در فرم مانده است تا آن را بفرستید.",
): void {
  const route = useRoute();
  const tell = useEffectEvent(() => {
    if (isUnsaved()) showToastMessage(notice);
  });
  useEffect(() => void route.closed.then((result) => result === undefined && tell()), [route]);
}
