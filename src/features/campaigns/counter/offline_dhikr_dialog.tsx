import { describeFault } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { TextField } from "../../../ui/inputs/text_field";
import { useField } from "../../../ui/inputs/use_field";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { CampaignCounterHolder } from "./campaign_counter_holder";
import { LockCountdown } from "./lock_countdown";
import styles from "./offline_dhikr_dialog.module.css";

/** Adds what the user has said away from the counter. */
export function OfflineDhikrDialog({ counter }: { counter: CampaignCounterHolder }) {
  const dialog = useRoute();
  const wait = useHolderState(counter.wait);
  const { field, setError } = useField();
  const save = async () => {
    if (wait?.isLock) {
      const left = formatDurationClockText(wait.until - Date.now(), true);
      return showToastMessage(text("reuse_warning", left));
    }
    const count = Number(field.value);
    const limit = counter.state?.offlineLimit ?? Number.POSITIVE_INFINITY;
    if (count === 0) return setError(text("no_dhikr_1"));
    if (count > limit) return setError(`${text("forbidden_dhikr")} (1 - ${limit})`);
    try {
      await counter.addOffline(count);
      dialog.close();
    } catch (failure) {
      handleGlobalException(failure);
      showToastMessage(describeFault(failure, text("error_occurred")));
    }
  };
  return (
    <TitledDialog title={text("offline_dhikr")} actionLabel={text("confrimSave")} onAction={save}>
      <div className={styles.entry}>
        <p className={styles.description}>{text("offline_dhikr_description")}</p>
        <TextField {...field} label={text("type_dhikr_number")} digits maxLength={7} onSubmit={save} />
        {wait?.isLock && (
          <p className={styles.lock}>
            <Icon name="clock" size={14} color="var(--accent-teal)" />
            {text("remaining_time_for_reuse")}
            <strong>
              <LockCountdown until={wait.until} />
            </strong>
          </p>
        )}
      </div>
    </TitledDialog>
  );
}
