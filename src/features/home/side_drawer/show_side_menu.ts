import type { ScreenTaking } from "../../../core/navigation/navigator";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { text } from "../../../l10n/texts";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { openTarget } from "../../../ui/screen/open_target";
import { confirmSignOut } from "../../account";
import { lastUnseenMessageCount } from "../unseen_messages";
import { shareApp } from "./share_app";
import { showSideDrawer } from "./show_side_drawer";

const open = (screen: ScreenTaking) => () => openTarget({ screen });
const openSignedIn = (screen: ScreenTaking) => () => runIfLoggedIn(open(screen));

/** The app's own menu. */
export function showSideMenu(): void {
  showSideDrawer({
    isMain: true,
    entries: [
      { title: text("announcements"), icon: "notification", onSelect: openSignedIn("AnnouncementsScreen") },
      // The heading of those below it: a tap only closes the menu.
      { title: text("usefulApps"), icon: "copy_2", onSelect: () => {} },
      { title: text("mahdaviDictionary"), onSelect: open("DictionaryScreen") },
      { title: text("fortyDaySinAbandonment"), onSelect: openSignedIn("AbstinencesPage") },
      { title: text("completeQuranRecitation"), onSelect: open("QuranAlarmPage") },
      {
        title: text("supplicationsAndPilgrimages"),
        onSelect: () =>
          openTarget({ screen: "PrayerCollectionScreen", values: { book: "imamZamanSpecial" } }),
      },
      { title: text("mahdaviCompetitions"), onSelect: openSignedIn("CompetitionsPage") },
      {
        title: text("contactUs"),
        icon: "email",
        badgeCount: lastUnseenMessageCount(),
        onSelect: openSignedIn("SupportTicketsPage"),
      },
      {
        title: text("financial_support_1"),
        icon: "charity",
        onSelect: openSignedIn("FinancialSupportScreen"),
      },
      { title: text("settings"), icon: "settings", onSelect: openSignedIn("AppSettingsScreen") },
      { title: text("aboutUs"), icon: "profile", onSelect: open("AboutUsScreen") },
      { title: text("shareWithOthers"), icon: "share_5", onSelect: shareApp },
    ],
    onSignOut: signedInNotifier.value ? confirmSignOut : undefined,
  });
}
