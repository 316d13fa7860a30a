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
import { runExclusively } from "../../../platform/locks/run_exclusively";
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

  /** Lets reminders that are planned follow what the service has changed. These are all sessions of the course. */
  async update(): Promise<void> {
    const planned = await this.#provider.findNextTimes();
    if (planned.size === 0 || this.#sessions.length === 0) return;
    const tags = new Set(this.#sessions.map(({ id }) => String(id)));
    const calledOff = [...planned.keys()].filter((tag) => tag && !tags.has(tag));
    await this.#change(async () => {
      for (const tag of calledOff) await this.#provider.cancelByTag(tag!);
    });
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

  /** One change after the other, also those of two screens or windows: otherwise a reminder could be left doubled. */
  #change(store: () => Promise<void>): Promise<void> {
    return runExclusively("course-reminders", async () => {
      await store();
      await this.#reschedule();
    }).catch(handleGlobalException);
  }

  async #reschedule(): Promise<void> {
    const planned = await this.#provider.findNextTimes();
    const { leadSeconds, enabled } = this.state;
    for (const { id, course, title, start } of this.#sessions) {
      const tag = String(id);
      const time = new Date(start.getTime() - leadSeconds * 1000);
      const isDue = time.getTime() <= Date.now() && planned.get(tag)?.includes(time.getTime());
      // What fell due while the app was closed is only about to be shown.
      if (enabled && isDue) continue;
      await this.#provider.cancelByTag(tag);
      const request = {
        title,
        body: text("course_notification_body", course.name, sessionTimeText(start)),
        tag,
        wakeUpScreen: true,
      };
      // It speaks of "today".
      if (enabled) await this.#provider.scheduleLocalNotificationAt(time, request, nextMidnight(start));
    }
  }
}
