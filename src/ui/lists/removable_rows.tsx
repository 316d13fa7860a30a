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
  useLayoutEffect(() => {
    const hasLost = count < lastCount.current;
    lastCount.current = count;
    if (!hasLost) return;
    const held = rows.current!;
    held.inert = true;
    void doubleTapEnd().then(() => {
      held.inert = false;
    });
  }, [count]);
  return (
    <div ref={rows} style={{ display: "contents" }}>
      {children}
    </div>
  );
}
