import { openLink, openPage } from "../../platform/links/open_link";
import { appNavigator } from "../navigation/navigation";
import { parseAppLink } from "./parse_app_link";

/** Opens the app's own screens in the app. Any other address gives false. */
function openOwnScreens(address: string): boolean {
  const link = parseAppLink(address);
  if (link?.kind !== "screens") return false;
  for (const target of link.targets) appNavigator().openTarget(target);
  return true;
}

/** Opens a link of a text, or one that a user has written down. False when it leads nowhere. */
export const openTextLink = (address: string): boolean => openOwnScreens(address) || openLink(address);

/** Opens what the service itself names as a page, which may lie on the host of the app. False when it is none. */
export const openServicePage = (address: string): boolean => openOwnScreens(address) || openPage(address);
