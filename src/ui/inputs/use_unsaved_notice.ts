import { useEffect, useEffectEvent } from "react";
import { showToastMessage } from "../feedback/toast";
import { useRoute } from "../screen/route_context";

/** What is told in the same moment: a screen may have several forms. */
const notices = new Set<string>();

/** Tells who leaves a form, whichever way, what becomes of what he hasn't saved. `find` gives that, if there is any. */
export function useUnsavedNotice(find: () => string | undefined): void {
  const route = useRoute();
  const tell = useEffectEvent(() => {
    const notice = find();
    if (!notice) return;
    notices.add(notice);
    showToastMessage([...notices].join("\n"));
    setTimeout(() => notices.clear());
  });
  useEffect(() => void route.closed.then(() => tell()), [route]);
}
