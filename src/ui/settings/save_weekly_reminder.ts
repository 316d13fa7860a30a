import { pushScreenRoute } from "../../core/navigation/navigation";
import { isEnabled } from "../../core/notifications/weekly_reminders/week_notify_schedule";
import type { WeeklyReminderHolder } from "../../core/notifications/weekly_reminders/weekly_reminder_holder";
import { showToastMessage } from "../feedback/toast";
import { areAppPermissionsGranted } from "./granted_permissions";
import { showSaving } from "./show_saving";

/**
 * Saves a reminder as it stands on the screen. True when it was saved. Where the way here hasn't led through what the phone
 * needs to ring, this does, and says `missingPermissions` to whoever goes on without.
 */
export async function saveWeeklyReminder(
  holder: WeeklyReminderHolder,
  missingPermissions?: string,
): Promise<boolean> {
  if (missingPermissions && isEnabled(holder.state.settings) && !areAppPermissionsGranted()) {
    await pushScreenRoute("RequiredPermissionsScreen");
    if (!areAppPermissionsGranted()) showToastMessage(missingPermissions, 3000);
  }
  return showSaving(() => holder.save());
}
