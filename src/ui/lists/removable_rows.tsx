import { type ReactNode, useLayoutEffect, useRef } from "react";
import { doubleTapEnd } from "../controls/double_tap";

interface RemovableRowsProps {
  count: number;
  children: ReactNode;
}

/** Around rows that one tap takes away: the second half of a double tap must not take the one that follows as well. */
export function RemovableRows({ count, children }: RemovableRowsProps) {
  const rows = useRef<HTMLDivElement>(null);
  const lastCount = useRef(count);
  const tapEnd = useRef(Promise.resolve());
  useLayoutEffect(() => {
    const hasLost = count < lastCount.current;
    lastCount.current = count;
    if (!hasLost) return;
    const held = rows.current!;
    held.inert = true;
    void tapEnd.current.then(() => {
      held.inert = false;
    });
  }, [count]);
  return (
    <div
      ref={rows}
      style={{ display: "contents" }}
      // The row may go much later, with the service's answer.
      onPointerDownCapture={() => {
        tapEnd.current = doubleTapEnd();
      }}
    >
      {children}
    </div>
  );
}
