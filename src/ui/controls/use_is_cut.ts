import { type RefObject, useEffect, useState } from "react";

/** Whether an element with a text of a limited height leaves out some of it. */
export function useIsCut(element: RefObject<HTMLElement | null>): boolean {
  const [isCut, setCut] = useState(false);
  useEffect(() => {
    const { current } = element;
    const resizes = new ResizeObserver(() => setCut(current!.scrollHeight > current!.clientHeight + 1));
    resizes.observe(current!);
    return () => resizes.disconnect();
  }, [element]);
  return isCut;
}
