import { text } from "../../l10n/texts";
import { Icon, type IconName } from "../controls/icon";
import { IconButton } from "../controls/icon_button";
import { DialogCard } from "../feedback/dialog_card";
import { showAppDialog } from "../feedback/show_dialog";
import { useRoute } from "../screen/route_context";
import styles from "./show_text_dialog.module.css";

interface TextDialogProps {
  icon: IconName;
  title: string;
  text: string;
  fontSize: number;
  fontFamily?: string;
}

/** Opens a long text, such as an exegesis, over the one that is read. */
export const showTextDialog = (options: TextDialogProps) =>
  showAppDialog(() => <TextDialog {...options} />, { duration: 100 });

function TextDialog({ icon, title, text: content, fontSize, fontFamily }: TextDialogProps) {
  const dialog = useRoute();
  return (
    <DialogCard label={title} padding="0">
      <header className={styles.header}>
        <Icon name={icon} size={30} color="var(--accent-teal)" />
        <h2 className={styles.title}>{title}</h2>
        <IconButton icon="close" label={text("close")} size={16} onPress={() => dialog.close()} />
      </header>
      <p className={styles.text} style={{ fontSize, fontFamily }}>
        {content}
      </p>
    </DialogCard>
  );
}
