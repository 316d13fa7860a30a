import { NotificationManager } from "../../core/notifications/notification_manager";
import {
  loadNotificationPreferences,
  type NotificationPreferences,
  saveNotificationPreferences,
} from "../../core/notifications/notification_preferences";
import { serviceRegistry } from "../../core/registry/service_registry";
import { ServiceSettingsHolder } from "../../core/state/service_settings_holder";

/** The kinds of messages that the user can switch on the screen, in their order. */
export const shownCategories = ["doubt", "idea", "competition", "abstinence", "notification"] as const;
export type ShownCategory = (typeof shownCategories)[number];

const withAll = (on: boolean): NotificationPreferences => ({
  doubt: on,
  idea: on,
  wiki: on,
  competition: on,
  abstinence: on,
  notification: on,
});

/** Which messages of the service the user wants. The app's own reminders follow. */
export class NotificationCategoriesHolder extends ServiceSettingsHolder<NotificationPreferences> {
  constructor() {
    super("notification categories", withAll(false));
  }

  /** Whether all that are shown are on, or some of them, or none. */
  get selection(): boolean | "some" {
    const on = shownCategories.filter((category) => this.state.settings[category]).length;
    return on === shownCategories.length || (on > 0 && "some");
  }

  toggle(category: ShownCategory): void {
    const { settings } = this.state;
    this.change({ ...settings, [category]: !settings[category] });
  }

  /** All on or all off, with the kind that is not shown. A mixed choice stays as it is. */
  toggleAll(): void {
    const { selection } = this;
    if (selection !== "some") this.change(withAll(!selection));
  }

  protected override fetch(signal: AbortSignal): Promise<NotificationPreferences> {
    return loadNotificationPreferences(signal);
  }

  protected override async send(preferences: NotificationPreferences): Promise<void> {
    await saveNotificationPreferences(preferences);
    const manager = serviceRegistry.get(NotificationManager);
    await manager.findNotificationProvider("abstinence").setEnabled(preferences.abstinence);
  }
}
