import { useEffect, useEffectEvent } from "react";
import { storeFormDraftsAgain } from "../../core/session/form_drafts";
import { showToastMessage } from "../feedback/toast";
import { useRoute } from "../screen/route_context";

const fullPhoneNotice = "تا در حافظهٔ گوشی جا باز نکنید، آنچه در فرم‌ها مانده است با بستن برنامه پاک می‌شود.";

/**
 * Tells who leaves a screen or a dialog, whichever way, what becomes of what he hasn't saved. One that closes with a result
 * has handed it on.
 */
export function useUnsavedNotice(isUnsaved: () => boolean, notice: string): void {
  const route = useRoute();
  const tell = useEffectEvent(() => {
    if (!isUnsaved()) return;
    showToastMessage(notice);
    storeFormDraftsAgain().catch(() => showToastMessage(fullPhoneNotice));
  });
  useEffect(() => void route.closed.then((result) => result === undefined && tell()), [route]);
}
