import { DueTimer } from "../timers/due_timer";
import { nextNotificationTime } from "./next_notification_time";
import type {
  NotificationContent,
  NotificationSchedule,
  ScheduledNotification,
} from "./notification_content";

/** Keeps the schedules over a restart. */
interface ScheduleStorage {
  read(): readonly ScheduledNotification[];
  write(schedules: readonly ScheduledNotification[]): Promise<void>;
}

/**
 * Stands in for the phone's own scheduler: a browser has none, so the schedules are kept by the app, a timer runs
 * while it is open, and what fell due meanwhile is shown when it opens again, each notification once.
 */
export class NotificationService {
  readonly #storage: ScheduleStorage;
  readonly #show: (content: NotificationContent) => void;
  readonly #timer = new DueTimer(() => this.showDue());
  #running = false;

  constructor(storage: ScheduleStorage, show: (content: NotificationContent) => void) {
    this.#storage = storage;
    this.#show = show;
  }

  /** Begins to show what falls due. Of several windows only one may do so. */
  async start(): Promise<void> {
    this.#running = true;
    await this.#followTimeZone();
    await this.showDue();
  }

  /** Since the last start, the user may have travelled: what comes at a time of the day then comes at another moment. */
  async #followTimeZone(): Promise<void> {
    const now = Date.now();
    const schedules = this.listScheduled();
    const moved = schedules.map((notification) => {
      const next = notification.next > now && nextNotificationTime(notification.schedule, now);
      return next && next !== notification.next ? { ...notification, next } : notification;
    });
    if (moved.some((notification, place) => notification !== schedules[place])) await this.#write(moved);
  }

  stop(): void {
    this.#running = false;
    this.#timer.stop();
  }

  listScheduled(): readonly ScheduledNotification[] {
    return this.#storage.read();
  }

  /** Shows it now or as scheduled. A schedule whose time has passed shows nothing. */
  async create(content: NotificationContent, schedule?: NotificationSchedule): Promise<void> {
    if (!schedule) {
      this.#show(content);
      return;
    }
    const next = nextNotificationTime(schedule, Date.now());
    if (next === undefined) return;
    const schedules = this.listScheduled();
    const id = schedules.reduce((highest, other) => Math.max(highest, other.id), 0) + 1;
    await this.#write([...schedules, { id, content, schedule, next }]);
  }

  async cancel(matches: (notification: ScheduledNotification) => boolean): Promise<void> {
    const schedules = this.listScheduled();
    const kept = schedules.filter((notification) => !matches(notification));
    if (kept.length < schedules.length) await this.#write(kept);
  }

  /** Shows what has fallen due. Called by the timer and whenever the app comes back into view. */
  async showDue(): Promise<void> {
    if (!this.#running) return;
    const now = Date.now();
    const schedules = this.listScheduled();
    const due = schedules.filter((notification) => notification.next <= now);
    if (due.length === 0) {
      this.#setTimer(schedules);
      return;
    }
    const kept = schedules.flatMap((notification) => {
      if (notification.next > now) return [notification];
      const next = nextNotificationTime(notification.schedule, now);
      return next === undefined ? [] : [{ ...notification, next }];
    });
    const written = this.#write(kept);
    // On a full phone the schedules cannot be written, but the user must hear all the same.
    for (const { schedule, content } of due) {
      const isOver = "at" in schedule && schedule.until !== undefined && schedule.until <= now;
      if (!isOver) this.#show(content);
    }
    await written;
  }

  async #write(schedules: readonly ScheduledNotification[]): Promise<void> {
    const written = this.#storage.write(schedules);
    this.#setTimer(schedules);
    await written;
  }

  #setTimer(schedules: readonly ScheduledNotification[]): void {
    if (this.#running) this.#timer.set(schedules.map(({ next }) => next));
  }
}
