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

/**
 * What becomes of a session's reminder that should come at `time` and was planned for others: it stays, comes at once
 * since the session was moved, or is planned anew, which does nothing where its time is over.
 */
export function followSession(
  start: Date,
  time: number,
  planned: readonly number[] = [],
): "keep" | "tell" | "plan" {
  const now = Date.now();
  if (time > now || planned.length === 0) return "plan";
  // What fell due while the app was closed is only about to be shown.
  if (planned.includes(time)) return "keep";
  // A session whose reminder was missed, too, is told of all day.
  const isMissed = planned.some((earlier) => earlier <= now);
  const until = isMissed ? nextMidnight(start) : start;
  return until.getTime() > now ? "tell" : "plan";
}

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
    if (this.#sessions.length === 0 || (await this.#provider.findNextTimes()).size === 0) return;
    await this.#change(async () => {
      const tags = this.#sessions.map(({ id }) => String(id));
      for (const tag of (await this.#provider.findNextTimes()).keys()) {
        if (tag && !tags.includes(tag)) await this.#provider.cancelByTag(tag);
      }
    }, true);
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
  #change(store: () => Promise<void>, tellsOfMoves = false): Promise<void> {
    return runExclusively("course-reminders", async () => {
      await store();
      await this.#reschedule(tellsOfMoves);
    }).catch(handleGlobalException);
  }

  async #reschedule(tellsOfMoves: boolean): Promise<void> {
    const planned = await this.#provider.findNextTimes();
    for (const session of this.#sessions) {
      const { id, start } = session;
      const tag = String(id);
      const time = start.getTime() - this.state.leadSeconds * 1000;
      const step = followSession(start, time, planned.get(tag));
      if (step === "keep") continue;
      const request = requestFor(session);
      if (step === "tell" && tellsOfMoves) await this.#provider.showLocalNotificationNow(request);
      await this.#provider.cancelByTag(tag);
      // It speaks of "today".
      await this.#provider.scheduleLocalNotificationAt(new Date(time), request, nextMidnight(start));
    }
  }
}

const requestFor = ({ id, course, title, start }: RemindedSession): LocalNotificationRequest => ({
  title,
  body: text("course_notification_body", course.name, sessionTimeText(start)),
  tag: String(id),
  wakeUpScreen: true,
});
