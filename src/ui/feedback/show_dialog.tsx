import type { CSSProperties, ReactNode } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import type { Route } from "../../core/navigation/navigator";
import { Barrier } from "./barrier";
import styles from "./show_dialog.module.css";
import { TapGuard } from "./tap_guard";

export interface DialogOptions {
  /** What is drawn over the screen below: the page's colour, black, or a colour of its own. */
  barrier?: "light" | "dark" | (string & {});
  /** Whether a tap beside the dialog closes it. */
  dismissible?: boolean;
  /** Milliseconds that it takes to open and to close. */
  duration?: number;
  /** Milliseconds until it can be seen. It takes the taps from the start. */
  delay?: number;
  name?: string;
  /** Whether it comes unasked, about something else than the screen below: it stays when that closes. */
  outlivesScreen?: boolean;
}

const barriers: Record<string, string> = {
  light: "color-mix(in srgb, var(--page-background) 60%, transparent)",
  dark: "rgb(0 0 0 / 40%)",
};

/** Opens a dialog. Its handle closes exactly this dialog; `closed` gives the result it was closed with. */
export function showAppDialog<Result = unknown>(
  render: (dialog: Route<Result>) => ReactNode,
  {
    barrier = "light",
    dismissible = true,
    duration = 250,
    delay = 0,
    name = "dialog",
    outlivesScreen = false,
  }: DialogOptions = {},
): Route<Result> {
  const style = {
    "--dialog-barrier": barriers[barrier] ?? barrier,
    "--dialog-time": `${duration}ms`,
    "--dialog-delay": `${delay}ms`,
  };
  const draw = (dialog: Route<Result>) => (
    <div className={styles.dialog} style={style as CSSProperties}>
      <Barrier className={styles.barrier} dismissible={dismissible} />
      <div className={styles.place}>
        <div className={styles.content}>{render(dialog)}</div>
      </div>
      {outlivesScreen && <TapGuard />}
    </div>
  );
  return appNavigator().open<Result>(outlivesScreen ? "notice" : "dialog", name, draw);
}
