import { buildSettings } from "../../../core/build_settings";
import { text } from "../../../l10n/texts";
import { shareText } from "../../../platform/sharing/share_text";
import { showToastMessage } from "../../../ui/feedback/toast";

/** Recommends the app to someone, with the address of its web site. */
export async function shareApp(): Promise<void> {
  const invitation = [
    text("install_app"),
    `${text("app_description")}،${text("first_app")}`,
    "",
    text("download_app"),
    `https://${buildSettings.webSiteHost}`,
    "",
    text("wait_for_changes"),
  ];
  const outcome = await shareText({ title: text("app_description"), text: invitation.join("\n") });
  if (outcome === "copied") showToastMessage("متن دعوت کپی شد.", 2000);
  if (outcome === "failed") showToastMessage(text("unknown_error"), 3000);
}
