import { pushScreenRoute } from "../../core/navigation/navigation";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import { text } from "../../l10n/texts";
import { Heading } from "../../ui/controls/heading";
import { HomeMenu } from "../../ui/controls/home_menu";
import { Row } from "../../ui/lists/row";
import { openTarget } from "../../ui/screen/open_target";
import { Screen } from "../../ui/screen/screen";
import { useHolder, useHolderState } from "../../ui/screen/use_holder";
import { useInView } from "../../ui/screen/use_in_view";
import { NightModeRow } from "../../ui/settings/night_mode_row";
import { AhdReminderSection } from "./ahd_reminder_section";
import { AppSettingsHolder } from "./app_settings_holder";
import styles from "./app_settings_screen.module.css";
import { ContentFontSection } from "./content_font_section";
import { NotificationCategoriesSection } from "./notification_categories_section";

/** The settings of the whole app. */
export function AppSettingsScreen() {
  const holder = useHolder(() => new AppSettingsHolder());
  const { appPermissions, azanPermissions } = useHolderState(holder);
  const isSignedIn = useHolderState(signedInNotifier);
  useInView(() => holder.refresh());

  const missing = <span className={styles.badge}>{text("disable")}</span>;
  return (
    <Screen title={text("appSettings")} actions={<HomeMenu />}>
      <div className={styles.page}>
        <Row
          icon="settings_2"
          title={text("app_permissions")}
          trailing={!appPermissions && missing}
          arrow
          onPress={() => void pushScreenRoute("RequiredPermissionsScreen")}
        />
        <Row
          icon="settings_2"
          title={text("nidorao_permissions")}
          trailing={!azanPermissions && missing}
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
