import type { Route } from "../../core/navigation/navigator";
import { Icon } from "../controls/icon";
import styles from "./error_dialog.module.css";
import { showAppDialog } from "./show_dialog";

/** Tells why a request failed. For 401 it shows nothing: there the sign-in prompts speak. */
export function showErrorDialog(message: string, statusCode?: number): Route<void> | undefined {
  if (statusCode === 401) return undefined;
  return showAppDialog<void>(
    () => (
      <div className={styles.card} role="alertdialog" aria-modal="true" aria-label={message} tabIndex={-1}>
        <Icon name="error" size={40} color="#f44336" />
        <p className={styles.message}>{message}</p>
      </div>
    ),
    { name: "errorDialog" },
  );
}
