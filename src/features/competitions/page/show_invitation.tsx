import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { DialogCard } from "../../../ui/feedback/dialog_card";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import styles from "./show_invitation.module.css";

/** Tells what an invitation earns and shares the link of the competition. */
export function showInvitation(link: string, points?: number) {
  const share = () =>
    shareTextAndFiles({ title: text("share_invite_code"), body: text("competition_message"), link });
  return showAppDialog(() => (
    <DialogCard
      label={text("invite_to_competition")}
      foot={<GradientButton label={text("share")} height={50} margin={0} onPress={share} />}
    >
      <div className={styles.content}>
        <Icon name="share_2" size={75} color="var(--accent-teal)" />
        <Text size={14} weight={700} color="title" align="center">
          {text("share_invitation_message")}
        </Text>
        {points !== undefined && (
          <Text color="body" align="center">
            {`${text("share_points_message_before")} ${points} ${text("share_points_message_after")}`}
          </Text>
        )}
      </div>
    </DialogCard>
  ));
}
