import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { buildAppShareLink } from "../../../ui/media/app_share_link";

/** Offers to share the link of a campaign. */
export function showInviteDialog(campaignId: number): void {
  const dialog = showAppDialog(
    () => (
      <ConfirmDialog
        icon="share_2"
        title={text("invite_others_to_campaign")}
        confirmLabel={text("share")}
        singleButton
        onConfirm={() => {
          dialog.close();
          return shareTextAndFiles({
            title: text("share"),
            link: buildAppShareLink(`private-campaign/${campaignId}`),
          });
        }}
      >
        {text("campaign_share_description")}
      </ConfirmDialog>
    ),
    { barrier: "dark" },
  );
}
