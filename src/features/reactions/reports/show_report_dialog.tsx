import { useState } from "react";
import { text } from "../../../l10n/texts";
import { openMessageDraft } from "../../../ui/composer/message_draft";
import { Text } from "../../../ui/controls/text";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { TextField } from "../../../ui/inputs/text_field";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { TicketSummary } from "../../tickets";
import { sendReport } from "./send_report";
import styles from "./show_report_dialog.module.css";

/**
 * Lets the user report something that breaks the rules, which takes an account. `subject` names it to those who look
 * after it.
 */
export const showReportDialog = (subject: string) =>
  runIfLoggedIn(() =>
    showAppDialog<void>(() => <ReportDialog subject={subject} />, { name: "reportDialog" }),
  );

function ReportDialog({ subject }: { subject: string }) {
  const dialog = useRoute<void>();
  const [draft] = useState(() => openMessageDraft<TicketSummary>(`report ${subject}`));
  const { text: description } = useHolderState(draft);
  const report = async () => {
    if (!description.trim()) return;
    const send = () => draft.send((written) => sendReport(subject, written.text.trim()));
    const sent = await sendCovered(send, { message: text("sending") });
    if (!sent) return;
    dialog.close();
    showToastMessage(text("success_report"));
  };
  return (
    <TitledDialog
      title={text("report_violation")}
      icon="report_content"
      actionLabel={text("send_report")}
      onAction={report}
      cancellable
    >
      <div className={styles.body}>
        <Text color="body">{text("report_description")}</Text>
        <TextField
          label={text("description")}
          value={description}
          onChange={(written) => draft.write(written)}
          lines={5}
          maxLines={16}
        />
      </div>
    </TitledDialog>
  );
}
