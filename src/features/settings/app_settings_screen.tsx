import { pushScreenRoute } from "../../core/navigation/navigation";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import { text } from "../../l10n/texts";
import { Heading } from "../../ui/controls/heading";
import { HomeMenu } from "../../ui/controls/home_menu";
import { Row } from "../../ui/lists/row";
import { openTarget } from "../../ui/screen/open_target";
import { Screen } from "../../ui/screen/screen";
import { useHolderState } from "../../ui/screen/use_holder";
import { areAppPermissionsGranted, areAzanPermissionsGranted } from "../../ui/settings/granted_permissions";
import { NightModeRow } from "../../ui/settings/night_mode_row";
import { useGranted } from "../../ui/settings/use_granted";
import { AhdReminderSection } from "./ahd_reminder_section";
import styles from "./app_settings_screen.module.css";
import { ContentFontSection } from "./content_font_section";
import { NotificationCategoriesSection } from "./notification_categories_section";

/** The settings of the whole app. */
export function AppSettingsScreen() {
  const hasAppPermissions = useGranted(areAppPermissionsGranted);
  const hasAzanPermissions = useGranted(areAzanPermissionsGranted);
  const isSignedIn = useHolderState(signedInNotifier);

  const missing = <span className={styles.badge}>{text("disable")}</span>;
  return (
    <Screen title={text("appSettings")} actions={<HomeMenu />}>
      <div className={styles.page}>
        <Row
          icon="settings_2"
          title={text("app_permissions")}
          trailing={!hasAppPermissions && missing}
          arrow
          onPress={() => void pushScreenRoute("RequiredPermissionsScreen")}
        />
        <Row
          icon="settings_2"
          title={text("nidorao_permissions")}
          trailing={!hasAzanPermissions && missing}
          arrow
          onPress={() => openTarget({ screen: "AppAccessSettingsScreen" })}
        />
        <NightModeRow />
        <ContentFontSection />
        <Heading icon="document_2" padding="10px 0 0">
          {text("notification_settings")}
        </Heading>
        <AhdReminderSection />
        {isSignedIn && <NotificationCategoriesSection />}
      </div>
    </Screen>
  );
}
