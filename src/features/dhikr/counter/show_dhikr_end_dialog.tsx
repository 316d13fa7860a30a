import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import type { CountingSession } from "../counting/counting_session";

/** Tells that a run is over. */
export function showDhikrEndDialog({ kind }: CountingSession): void {
  if (kind === "tasbihat") {
    showCountingEndDialog(text("tasbihat_recitation_end_title"), text("tasbihat_recitation_end_description"));
  } else showCountingEndDialog(text("target_reached"), text("recitation_end_description"));
}

let shown: ReturnType<typeof showAppDialog> | undefined;

/** Tells that there is nothing more to count. Quick taps at the end open it once. */
export function showCountingEndDialog(title: string, message: string): void {
  if (shown?.isOpen) return;
  const dialog = showAppDialog(
    () => (
      <ConfirmDialog
        icon="rosary"
        iconSize={90}
        title={title}
        confirmLabel={text("understood")}
        singleButton
        onConfirm={() => dialog.close()}
      >
        {message}
      </ConfirmDialog>
    ),
    { barrier: "dark", dismissible: false },
  );
  shown = dialog;
}
