import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { LocalNotificationRequest } from "../../../core/notifications/local_notification_request";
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

  /** Lets reminders that are planned follow sessions that the service has moved or called off. These are all it has. */
  async update(): Promise<void> {
    const tags = [...(await this.#provider.findNextTimes()).keys()];
    if (tags.length === 0 || this.#sessions.length === 0) return;
    const ids = this.#sessions.map(({ id }) => String(id));
    await this.#change(async () => {
      for (const tag of tags) if (tag && !ids.includes(tag)) await this.#provider.cancelByTag(tag);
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
    for (const session of this.#sessions) {
      const { id, start } = session;
      const tag = String(id);
      const time = start.getTime() - this.state.leadSeconds * 1000;
      // What fell due while the app was closed may only be about to be shown.
      if (planned.get(tag)?.includes(time)) continue;
      await this.#provider.cancelByTag(tag);
      // It speaks of "today".
      await this.#provider.scheduleLocalNotificationAt(
        new Date(time),
        requestFor(session),
        nextMidnight(start),
      );
    }
  }
}

const requestFor = ({ id, course, title, start }: RemindedSession): LocalNotificationRequest => ({
  title,
  body: text("course_notification_body", course.name, sessionTimeText(start)),
  tag: String(id),
  wakeUpScreen: true,
});
