import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import type { CountingSession } from "../counting/counting_session";

/** Tells that a run is over. Quick taps at its end open it once. */
export function showDhikrEndDialog({ kind }: CountingSession): void {
  if (shown?.isOpen) return;
  const isTasbihat = kind === "tasbihat";
  const dialog = showAppDialog(
    () => (
      <ConfirmDialog
        icon="rosary"
        iconSize={90}
        title={text(isTasbihat ? "tasbihat_recitation_end_title" : "target_reached")}
        confirmLabel={text("understood")}
        singleButton
        onConfirm={() => dialog.close()}
      >
        {text(isTasbihat ? "tasbihat_recitation_end_description" : "recitation_end_description")}
      </ConfirmDialog>
    ),
    { dismissible: false },
  );
  shown = dialog;
}

let shown: ReturnType<typeof showAppDialog> | undefined;
