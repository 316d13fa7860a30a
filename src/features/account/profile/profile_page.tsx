import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Menu } from "../../../ui/controls/menu";
import { ErrorView } from "../../../ui/feedback/error_view";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { useInView } from "../../../ui/screen/use_in_view";
import { useReturn } from "../../../ui/screen/use_return";
import { resetToStartPage } from "../sign_out/reset_to_start_page";
import { DeviceId } from "./device_id";
import { HistoryRow } from "./history_row";
import { ProfileHeader } from "./profile_header";
import { ProfileHolder } from "./profile_holder";
import styles from "./profile_page.module.css";
import { QuickButtons } from "./quick_buttons";

interface ProfilePageProps {
  /** Whether the main page shows it now. */
  active: boolean;
  onBack: () => void;
  onOpenFavorites: () => void;
  unseenMessageCount: number;
}

/** The user's own page, a tab of the main page. */
export function ProfilePage({ active, onBack, onOpenFavorites, unseenMessageCount }: ProfilePageProps) {
  const holder = useHolder(() => new ProfileHolder());
  const { signedIn, user, points } = useHolderState(holder);
  // Points are gathered everywhere in the app.
  useInView(() => holder.refresh(), active);
  useReturn(() => active && holder.refresh());

  const hasLostUser = signedIn && !user;
  useEffect(() => {
    if (hasLostUser) void resetToStartPage();
  }, [hasLostUser]);

  const downloads = (
    <HistoryRow icon="download" title={text("manage_downloads")} screen="DownloadManagementScreen" />
  );
  if (!signedIn || !user) {
    return (
      <Screen onBack={onBack}>
        <div className={styles.page}>
          <div className={styles.invitation}>
            <ErrorView
              statusCode={401}
              signInMessage={text("login_prompt")}
              onRetry={() => holder.refresh()}
            />
          </div>
          {downloads}
          <DeviceId />
        </div>
      </Screen>
    );
  }

  const openForm = async (name: "ProfileEditorScreen" | "IdentityFormScreen") => {
    await pushScreenRoute(name);
  };
  const menu = (
    <Menu
      entries={[
        {
          label: text("edit_profile"),
          icon: "pages",
          onSelect: () => runIfLoggedIn(() => openForm("ProfileEditorScreen")),
        },
        {
          label: text("password_settings"),
          icon: "lock",
          onSelect: () => runIfLoggedIn(() => pushScreenRoute("PasswordSettingsScreen")),
        },
        {
          label: text("settings"),
          icon: "setting_4",
          onSelect: () => runIfLoggedIn(() => pushScreenRoute("AppSettingsScreen")),
        },
      ]}
    />
  );
  return (
    <Screen onBack={onBack} actions={menu}>
      <div className={styles.page}>
        <ProfileHeader user={user} points={points} onEdit={() => openForm("ProfileEditorScreen")} />
        <QuickButtons
          unseenMessageCount={unseenMessageCount}
          onOpenFavorites={onOpenFavorites}
          onOpenIdentityForm={() => openForm("IdentityFormScreen")}
        />
        <div className={styles.histories}>
          {downloads}
          <HistoryRow
            icon="checked_list"
            title={text("competition_participation_history")}
            screen="CompetitionsPage"
            needsAccount
          />
          <HistoryRow
            icon="calendar"
            title={text("sin_abandonment_history")}
            screen="AbstinenceHistoryScreen"
            needsAccount
          />
          <HistoryRow
            icon="question"
            title={text("doubts_history")}
            screen="DoubtsHistoryScreen"
            needsAccount
          />
          <HistoryRow icon="lamp" title={text("my_idea_history")} screen="MyIdeasScreen" needsAccount />
        </div>
        <DeviceId />
      </div>
    </Screen>
  );
}
