import { type ReactNode, type UIEvent, useLayoutEffect, useRef } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import type { Route } from "../../core/navigation/navigator";
import { Barrier } from "./barrier";
import styles from "./bottom_sheet.module.css";

export interface SheetOptions {
  /** What a screen reader says when the sheet opens. */
  label?: string;
  /** The share of the screen's height that it opens at; "content" for a sheet that is as high as what it holds. */
  opensAt?: number | "content";
  name?: string;
}

/** Opens a sheet from below, which a finger drags higher, up to the whole screen, or closed. */
export function showBottomSheet<Result = unknown>(
  render: (sheet: Route<Result>) => ReactNode,
  { label, opensAt = 0.4, name = "sheet" }: SheetOptions = {},
): Route<Result> {
  return appNavigator().open<Result>("sheet", name, (sheet: Route<Result>) => (
    <BottomSheet sheet={sheet as Route} label={label} opensAt={opensAt}>
      {render(sheet)}
    </BottomSheet>
  ));
}

interface BottomSheetProps {
  sheet: Route;
  label?: string;
  opensAt: number | "content";
  children: ReactNode;
}

/** The sheet is dragged by scrolling it: the browser moves it and lets it come to rest. */
function BottomSheet({ sheet, label, opensAt, children }: BottomSheetProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const opened = useRef(false);

  useLayoutEffect(() => {
    const view = scroller.current!;
    opened.current = true;
    if (opensAt !== "content") {
      view.scrollTop = view.clientHeight * opensAt;
      return;
    }
    // One that grows is still where it was before: Firefox would take it for dragged down, and close it.
    const showAll = () => {
      view.scrollTop = Math.max(view.scrollTop, view.clientHeight);
    };
    showAll();
    const growth = new ResizeObserver(showAll);
    growth.observe(view.lastElementChild!);
    return () => growth.disconnect();
  }, [opensAt]);

  const follow = ({ currentTarget: view }: UIEvent<HTMLElement>) => {
    view.toggleAttribute("data-full", view.scrollTop >= view.clientHeight - 1);
    if (opened.current && view.scrollTop < 1) sheet.close();
  };

  return (
    <div ref={scroller} className={styles.scroller} data-scrolls-lists onScroll={follow}>
      <Barrier className={styles.above} dismissible />
      {opensAt !== "content" && <div className={styles.rest} style={{ top: `${opensAt * 100}%` }} />}
      <div className={opensAt === "content" ? styles.place : `${styles.place} ${styles.tall}`}>
        <div className={styles.sheet} role="dialog" aria-modal="true" aria-label={label} tabIndex={-1}>
          <div className={styles.handle} />
          {children}
        </div>
      </div>
    </div>
  );
}
