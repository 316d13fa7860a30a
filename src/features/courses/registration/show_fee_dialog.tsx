import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import styles from "../courses.module.css";
import type { CourseDetails } from "../records/course";
import { priceText } from "./price_text";
import { TermsRow } from "./terms_row";

/** Tells what a course costs that nobody has to come to, before the user registers for it. */
export function showFeeDialog({ name, cost }: CourseDetails, onRegister: () => unknown): void {
  const dialog = showAppDialog(
    () => (
      <ConfirmDialog
        title={name}
        confirmLabel={text("register")}
        onConfirm={() => {
          dialog.close();
          return onRegister();
        }}
      >
        <div className={styles.fee}>
          <p className={styles.long}>{text("participate_non_attendance_dialog_description")}</p>
          <Text align="center">{text("course_fee")}</Text>
          <Text size={18} weight={700} color="title" align="center">
            {priceText(cost)}
          </Text>
          <TermsRow background="var(--soft-fill)" />
        </div>
      </ConfirmDialog>
    ),
    { dismissible: false },
  );
}
