import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import type { NotificationProvider } from "../../../core/notifications/notification_provider";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { StateHolder } from "../../../core/state/state_holder";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { nextMidnight } from "../../../dates/next_midnight";
import { text } from "../../../l10n/texts";
import type { ClassSession, CourseInfo } from "../records/session";

/** What a reminder tells of a session of a course. */
export interface RemindedSession extends Pick<ClassSession, "id" | "title" | "start"> {
  readonly course: Pick<CourseInfo, "name">;
}

/** The time and the day of a session, in words. */
export const sessionTimeText = (time: Date): string =>
  formatCalendarDatePattern(dateTimeToDefaultCalendar(time), "H:mm EEEE yyyy/MM/dd");

interface CourseReminderState {
  /** How long before a session its reminder comes. */
  readonly leadSeconds: number;
  readonly enabled: boolean;
}

const leadTimeKey = "COURSE_SELECTED_DURATION";

/** One change after the other, also those of two screens: otherwise a reminder could be left doubled. */
let lastChange: Promise<void> = Promise.resolve();

/** The reminders of some sessions, planned anew by `open` and by every change of the settings. */
export class CourseReminderHolder extends StateHolder<CourseReminderState> {
  readonly #store: SettingsStore;
  readonly #provider: NotificationProvider;
  readonly #sessions: readonly RemindedSession[];

  constructor(sessions: readonly RemindedSession[]) {
    const store = serviceRegistry.get(SettingsStore);
    const provider = serviceRegistry.get(NotificationManager).findNotificationProvider("course");
    super({ leadSeconds: store.readNumber(leadTimeKey) ?? 0, enabled: provider.settings.enabled });
    this.#store = store;
    this.#provider = provider;
    this.#sessions = sessions;
  }

  open(): Promise<void> {
    return this.#change(async () => {});
  }

  /** Lets reminders that are planned follow what the service has changed. */
  async update(): Promise<void> {
    const planned = await this.#provider.findNextTimes();
    if (planned.size > 0) await this.open();
  }

  async changeLeadTime(leadSeconds: number): Promise<void> {
    if (leadSeconds === this.state.leadSeconds) return;
    this.emit({ ...this.state, leadSeconds });
    await this.#change(() => this.#store.write(leadTimeKey, leadSeconds));
  }

  async setEnabled(enabled: boolean): Promise<void> {
    this.emit({ ...this.state, enabled });
    await this.#change(() => this.#provider.setEnabled(enabled));
  }

  #change(store: () => Promise<void>): Promise<void> {
    lastChange = lastChange
      .then(store)
      .then(() => this.#reschedule())
      .catch(handleGlobalException);
    return lastChange;
  }

  async #reschedule(): Promise<void> {
    for (const { id } of this.#sessions) await this.#provider.cancelByTag(String(id));
    const { leadSeconds, enabled } = this.state;
    if (!enabled) return;
    for (const { id, course, title, start } of this.#sessions) {
      const time = new Date(start.getTime() - leadSeconds * 1000);
      const request = {
        title,
        body: text("course_notification_body", course.name, sessionTimeText(start)),
        tag: String(id),
        wakeUpScreen: true,
      };
      // It speaks of "today".
      await this.#provider.scheduleLocalNotificationAt(time, request, nextMidnight(start));
    }
  }
}
