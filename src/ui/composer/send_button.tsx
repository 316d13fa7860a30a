import { text } from "../../l10n/texts";
import { IconButton } from "../controls/icon_button";
import { inkOn } from "../controls/ink_on";
import { Spinner } from "../controls/spinner";
import styles from "./send_button.module.css";

/** What became of the last message: a failed one can be sent again. */
export type Sending = "idle" | "running" | "failed";

const fill = "var(--accent-teal)";

interface SendButtonProps {
  sending: Sending;
  onPress: () => unknown;
}

export function SendButton({ sending, onPress }: SendButtonProps) {
  if (sending === "running") {
    return (
      <span className={styles.place} role="status" aria-label={text("sending")}>
        <Spinner size={24} />
      </span>
    );
  }
  return (
    <span className={styles.place}>
      {sending === "failed" ? (
        <IconButton icon="refresh" size={24} label={text("try_again")} onPress={onPress} />
      ) : (
        <IconButton
          icon="send_ticket"
          size={16}
          color={inkOn(fill)}
          background={fill}
          label={text("send")}
          onPress={onPress}
        />
      )}
    </span>
  );
}
