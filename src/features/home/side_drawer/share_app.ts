import { buildSettings } from "../../../core/build_settings";
import { text } from "../../../l10n/texts";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";

/** Recommends the app to someone, with the address of its web site. */
export function shareApp(): Promise<void> {
  const invitation = [
    text("install_app"),
    `${text("app_description")}،${text("first_app")}`,
    "",
    text("download_app"),
    buildSettings.webSiteOrigin,
    "",
    text("wait_for_changes"),
  ];
  return shareTextAndFiles({ title: text("app_description"), body: invitation.join("\n") });
}
