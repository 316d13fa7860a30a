import type { PaymentReturn } from "../../core/links/parse_app_link";
import { text } from "../../l10n/texts";
import { GradientButton } from "../../ui/controls/gradient_button";
import { Icon } from "../../ui/controls/icon";
import { markLatin } from "../../ui/controls/mark_latin";
import { DialogCard } from "../../ui/feedback/dialog_card";
import { useRoute } from "../../ui/screen/route_context";
import styles from "./payment_result_dialog.module.css";

const wordings = {
  donation: {
    true: () => ({
      title: text("donate_payment_was_successful"),
      body: text("donate_payment_was_successful_description"),
      button: text("understood"),
    }),
    false: () => ({
      title: text("donate_payment_was_not_successful"),
      body: text("donate_payment_was_not_successful_description"),
      button: text("go_back_to_previous"),
    }),
  },
  course: {
    true: () => ({
      title: text("course_purchase_was_successful"),
      body: text("course_purchase_was_successful_description"),
      button: text("view_course"),
    }),
    false: () => ({
      title: text("course_payment_was_not_successful"),
      body: text("course_payment_was_not_successful_description"),
      button: text("go_back_to_previous"),
    }),
  },
};

/** Tells how a payment ended, in the words of the payment page. It changes nothing: the service knows better. */
export function PaymentResultDialog({ kind, succeeded, trackingCode }: PaymentReturn) {
  const dialog = useRoute();
  const { title, body, button } = wordings[kind][`${succeeded}`]();
  return (
    <DialogCard
      label={title}
      foot={<GradientButton label={button} height={50} margin={0} onPress={() => dialog.close()} />}
    >
      <div className={styles.result}>
        <span className={styles.mark} data-succeeded={succeeded}>
          <Icon name={succeeded ? "checked" : "delete_file"} size={60} />
        </span>
        <h2 className={styles.title}>{title}</h2>
        <p className={styles.body}>{body}</p>
        {succeeded && trackingCode && (
          <p className={styles.tracking}>
            <Icon name="folder" size={20} color="var(--accent-teal)" />
            {/* The sign before the code, which nobody sees, keeps its groups in their order. */}
            {markLatin(text("tracking_code", `\u200e${trackingCode}`))}
          </p>
        )}
      </div>
    </DialogCard>
  );
}
