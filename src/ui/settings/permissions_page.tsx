import { useEffect } from "react";
import { text } from "../../l10n/texts";
import { GradientButton } from "../controls/gradient_button";
import { Icon } from "../controls/icon";
import { Text } from "../controls/text";
import { useSingleRun } from "../controls/use_single_run";
import { showToastMessage } from "../feedback/toast";
import { useBackGuard, useRoute } from "../screen/route_context";
import { Screen } from "../screen/screen";
import { useHolder, useHolderState } from "../screen/use_holder";
import { askToLeavePermissions } from "./ask_to_leave_permissions";
import type { ShownPermission } from "./granted_permissions";
import { PermissionRow } from "./permission_row";
import styles from "./permissions_page.module.css";
import { RequiredPermissionsHolder } from "./required_permissions_holder";

const titles = {
  notification: "notification_permission_title",
  ignoreBatteryOptimizations: "disable_battery_optimization",
  systemAlertWindow: "display_over_apps",
  showOnLockScreen: "display_on_lock_screen",
  openWindowFromBackground: "open_new_window",
} as const;

/** Only some makers' devices refuse these, and only there the user meets them. */
const ofSomeMakers: readonly ShownPermission[] = ["showOnLockScreen", "openWindowFromBackground"];

interface PermissionsPageProps {
  /** Why the app needs them. */
  description: string;
  required: readonly ShownPermission[];
  /** The button waits until all are granted; the way back asks. */
  needsAll?: boolean;
}

/** Leads through the permissions that something needs. It closes with true, also when the user goes on without. */
export function PermissionsPage({ description, required, needsAll = false }: PermissionsPageProps) {
  const route = useRoute<true>();
  const holder = useHolder(() => new RequiredPermissionsHolder(required));
  const granted = useHolderState(holder);
  useEffect(() => void holder.open(), [holder]);

  const leave = useSingleRun(async () => {
    if ((await holder.mayLeave()) || (await askToLeavePermissions())) route.close(true);
    else holder.toggleMayLeave();
  });
  useBackGuard(true, leave);

  const request = async (permission: ShownPermission) => {
    if (await holder.request(permission)) return;
    const wayOn = holder.isBlocked(permission) ? `\n${text("allow_again_in_browser")}` : "";
    showToastMessage(text("access_denied") + wayOn);
  };
  const shown = required.filter(
    (permission) => !ofSomeMakers.includes(permission) || !granted.has(permission),
  );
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
        <div className={styles.rows}>
          {shown.map((permission) =>
            holder.canBeGranted(permission) ? (
              <PermissionRow
                key={permission}
                title={text(titles[permission])}
                granted={granted.has(permission)}
                onPress={() => request(permission)}
              />
            ) : (
              <p key={permission} className={styles.text}>
                {text(holder.needsHomeScreen ? "home_screen_first" : "other_browser_first")}
              </p>
            ),
          )}
          {holder.hasAutoStartSetting && (
            <PermissionRow
              title={text("enable_background_auto_start")}
              granted={false}
              onPress={() => holder.openAutoStartSetting()}
            />
          )}
        </div>
        <GradientButton label={text("done")} disabled={needsAll && !holder.isComplete} onPress={leave} />
      </div>
    </Screen>
  );
}
