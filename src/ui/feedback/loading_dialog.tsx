import type { Route } from "../../core/navigation/navigator";
import { text } from "../../l10n/first_texts";
import { useBackGuard } from "../screen/route_context";
import styles from "./loading_dialog.module.css";
import { LoadingIcon } from "./loading_view";
import { showAppDialog } from "./show_dialog";

interface LoadingDialogOptions {
  message?: string;
  hideText?: boolean;
  /** Whether the system's back closes it; the request goes on. */
  allowBack?: boolean;
}

/** Covers the screen while a request runs. Close it by its handle; that may come late or twice. */
export function showLoadingDialog(options: LoadingDialogOptions = {}): Route<void> {
  return showAppDialog<void>(() => <LoadingDialog {...options} />, {
    dismissible: false,
    // A fast answer needs none.
    delay: 250,
    name: "loadingDialog",
  });
}

function LoadingDialog({ message, hideText, allowBack = true }: LoadingDialogOptions) {
  useBackGuard(!allowBack, () => {});
  const shown = message ?? `${text("loading")}...`;
  return (
    <div className={styles.loading} role="alertdialog" aria-modal="true" aria-label={shown} tabIndex={-1}>
      <LoadingIcon size={55} />
      {!hideText && <p className={styles.text}>{shown}</p>}
    </div>
  );
}
