import { type TextKey, text } from "../../../l10n/texts";
import { Countdown } from "../../../ui/controls/countdown";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Spinner } from "../../../ui/controls/spinner";
import { Text } from "../../../ui/controls/text";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useErrorDialog } from "../../../ui/feedback/use_request_dialogs";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { CodeHolder } from "./code_holder";
import styles from "./resend_row.module.css";

interface ResendRowProps {
  holder: CodeHolder;
  /** The keys of what stands beside the countdown, and of what is said once another code is on its way. */
  labelKey?: TextKey;
  sentKey?: TextKey;
}

/** Counts down to the moment from which another code can be had, and then offers it. */
export function ResendRow({
  holder,
  labelKey = "time_remaining_to_resend",
  sentKey = "verification_code_resend_notify",
}: ResendRowProps) {
  const { mayResend, resend } = useHolderState(holder);
  useErrorDialog(resend, { duringSignIn: true });

  const resendCode = async () => {
    if (await holder.resendCode()) showToastMessage(text(sentKey));
  };

  return (
    <div className={styles.row}>
      <Icon name="clock" size={16} color="var(--icon-grey)" />
      <Text>{text(labelKey)}</Text>
      <div className={styles.end}>
        {resend.status === "loading" ? (
          <Spinner />
        ) : mayResend ? (
          <LabelButton
            label={text("resend_code")}
            icon="refresh"
            iconSize={16}
            iconColor="var(--accent-teal)"
            color="var(--accent-text)"
            onPress={resendCode}
          />
        ) : (
          <Text size={14} weight={700} color="title">
            <Countdown seconds={holder.secondsLeft} onEnd={() => holder.allowResend()} />
          </Text>
        )}
      </div>
    </div>
  );
}
