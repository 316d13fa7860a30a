import { useRef } from "react";
import { text } from "../../l10n/texts";
import { isIphone } from "../../platform/iphone/is_iphone";
import { notificationPermission } from "../../platform/notifications/notification_permission";
import { GradientButton } from "../controls/gradient_button";
import { Icon } from "../controls/icon";
import { Text } from "../controls/text";
import { useSingleRun } from "../controls/use_single_run";
import { showToastMessage } from "../feedback/toast";
import { Row } from "../lists/row";
import { useBackGuard, useRoute } from "../screen/route_context";
import { Screen } from "../screen/screen";
import { askToLeavePermissions } from "./ask_to_leave_permissions";
import { areAppPermissionsGranted } from "./granted_permissions";
import styles from "./permissions_page.module.css";
import { useGranted } from "./use_granted";

interface PermissionsPageProps {
  /** Why the app needs it. */
  description: string;
  /** The button waits until it is granted; the way back asks. */
  isNeeded?: boolean;
}

/** Leads to the permission to notify the user. It closes with true, also when he goes on without. */
export function PermissionsPage({ description, isNeeded = false }: PermissionsPageProps) {
  const route = useRoute<true>();
  const isGranted = useGranted(areAppPermissionsGranted);
  /** The user was asked and stays: the next time he may leave at once. */
  const mayLeave = useRef(false);

  const leave = useSingleRun(async () => {
    const asks = notificationPermission.isMissing && !mayLeave.current;
    if (!asks || (await askToLeavePermissions())) route.close(true);
    else mayLeave.current = true;
  });
  useBackGuard(true, leave);

  const request = async () => {
    if (await notificationPermission.request()) return;
    const wayOn = notificationPermission.isBlocked ? `\n${text("allow_again_in_browser")}` : "";
    showToastMessage(text("access_denied") + wayOn);
  };
  return (
    <Screen onBack={leave}>
      <div className={styles.page}>
        <div className={styles.head}>
          <Icon name="settings_2" size={80} color="var(--accent-teal)" />
          <Text as="h1" size={16} weight={700} color="title" align="center">
            {text("app_access_settings")}
          </Text>
          <p className={styles.text}>{description}</p>
        </div>
        {notificationPermission.canBeGranted ? (
          <Row
            icon="setting_4"
            iconColor="var(--accent-teal)"
            title={text("notification_permission_title")}
            trailing={
              isGranted ? (
                <Icon name="check" size={11} color="var(--accent-teal)" label={text("enabled")} />
              ) : undefined
            }
            onPress={isGranted ? undefined : request}
            padding="12px"
            radius={15}
          />
        ) : (
          <p className={styles.text}>
            {/* iPhones let only an app on their home screen show notifications. Elsewhere another browser does. */}
            {text(isIphone() ? "home_screen_first" : "other_browser_first")}
          </p>
        )}
        <GradientButton
          label={text("done")}
          disabled={isNeeded && notificationPermission.isMissing}
          onPress={leave}
        />
      </div>
    </Screen>
  );
}
