import { useEffect, useEffectEvent } from "react";
import { storeFormDraftsAgain } from "../../core/session/form_drafts";
import { showToastMessage } from "../feedback/toast";
import { useRoute } from "../screen/route_context";

const fullPhoneNotice = "تا در حافظهٔ گوشی جا باز نکنید، آنچه در فرم‌ها مانده است با بستن برنامه پاک می‌شود.";

/** Several parts of a screen may have something to say as it closes: one message tells it all. */
const notices: string[] = [];

/**
 * Tells who leaves a screen or a dialog, whichever way, what becomes of what he hasn't saved. One that closes with a result
 * has handed it on.
 */
export function useUnsavedNotice(isUnsaved: () => boolean, notice: string): void {
  const route = useRoute();
  const tell = useEffectEvent(() => {
    if (!isUnsaved()) return;
    notices.push(notice);
    showToastMessage(notices.join("\n"));
    setTimeout(() => notices.splice(0));
    storeFormDraftsAgain().catch(() => showToastMessage(fullPhoneNotice));
  });
  useEffect(() => void route.closed.then((result) => result === undefined && tell()), [route]);
}
