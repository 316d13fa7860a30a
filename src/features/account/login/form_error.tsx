import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { scrollToMessage } from "../../../ui/inputs/scroll_to_message";
import styles from "./form_error.module.css";

/** Says above a form what is wrong with it, if anything. */
export function FormError({ message }: { message: string | undefined }) {
  return (
    <div className={styles.error} role="alert">
      {message && (
        <div ref={scrollToMessage} className={styles.message}>
          <Icon name="error" size={15} color="var(--error-red)" />
          <Text color="var(--error-text)">{message}</Text>
        </div>
      )}
    </div>
  );
}
