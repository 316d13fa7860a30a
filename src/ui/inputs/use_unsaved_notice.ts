import { useEffect, useEffectEvent } from "react";
import { showToastMessage } from "../feedback/toast";
import { useRoute } from "../screen/route_context";

/** What is told in the same moment: a screen may have several forms. */
const notices = new Set<string>();

/**
 * Tells who leaves a screen, whichever way, what becomes of what he hasn't saved. The usual notice is true of forms that
 * keep their draft.
 */
export function useUnsavedNotice(
  isUnsaved: () => boolean,
  notice = "نوشتهٔ شما در فرم مانده است تا آن را بفرستید.",
): void {
  const route = useRoute();
  const tell = useEffectEvent(() => {
    if (!isUnsaved()) return;
    notices.add(notice);
    showToastMessage([...notices].join("\n"));
    setTimeout(() => notices.clear());
  });
  useEffect(() => void route.closed.then(() => tell()), [route]);
}
