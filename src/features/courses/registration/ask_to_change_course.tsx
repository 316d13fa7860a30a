import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";

/**
 * The service names one course as the user's, and the app leads to no other: he may lose the one that he has paid for.
 * True when he registers for another all the same.
 */
export const askToChangeCourse = (current: string): Promise<true | undefined> =>
  showAppDialog<true>((dialog) => (
    <ConfirmDialog
      icon="error"
      scheme="red"
      title={current}
      confirmLabel={text("continue_2")}
      onConfirm={() => dialog.close(true)}
    >
      شما اکنون در این دوره شرکت می‌کنید و برنامه تنها یک دوره را نشان می‌دهد. اگر در دورهٔ دیگری ثبت‌نام کنید،
      شاید این دوره دیگر در دسترس نباشد.
    </ConfirmDialog>
  )).closed;
