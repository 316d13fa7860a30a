import type { ReactNode } from "react";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { useRoute } from "../../../ui/screen/route_context";
import styles from "./completion_rules_dialog.module.css";

/** Tells what a page is for and how long the user has. True when he goes on. */
export const showCompletionRulesDialog = (): Promise<true | undefined> =>
  showAppDialog<true>(() => <CompletionRulesDialog />, { dismissible: false }).closed;

function CompletionRulesDialog() {
  const dialog = useRoute<true>();
  return (
    <TitledDialog
      title={text("completeQuranRecitation")}
      hideHeader
      actionLabel={text("understood")}
      onAction={() => dialog.close(true)}
    >
      <h2 className={styles.heading}>
        {text("warning_text_1")}
        <em>{text("warning_text_2")}</em>
        {text("warning_text_3")}
      </h2>
      <Rule icon="error">
        {text("quran_page_reading_info_1")}
        <small>{text("quran_page_reading_info_2")}</small>
        {text("quran_page_reading_info_3")}
      </Rule>
      <Rule icon="message">{text("quran_after_reading_press_read_button")}</Rule>
      <Rule icon="clock">
        {text("quran_read_deadline_1")}
        {text("quran_read_deadline_2")}
        {text("quran_read_deadline_3")}
      </Rule>
    </TitledDialog>
  );
}

const Rule = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <div className={styles.rule}>
    <Icon name={icon} size={22} color="var(--accent-teal)" />
    <p>{children}</p>
  </div>
);
