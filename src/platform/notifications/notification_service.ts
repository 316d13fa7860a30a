import { runExclusively } from "../locks/run_exclusively";
import { DueTimer } from "../timers/due_timer";
import { nextNotificationTime } from "./next_notification_time";
import type {
  NotificationContent,
  NotificationSchedule,
  ScheduledNotification,
} from "./notification_content";

/** Keeps the schedules over a restart, for all windows of the app. */
interface ScheduleStorage {
  read(): readonly ScheduledNotification[];
  /** Takes in what another window has written a moment ago. */
  reload(): Promise<void>;
  write(schedules: readonly ScheduledNotification[]): Promise<void>;
}

const month = 30 * 24 * 3_600_000;

/**
 * Stands in for the phone's own scheduler: a browser has none, so the schedules are kept by the app, a timer runs
 * while it is open, and what fell due meanwhile is shown when it opens again, each notification once.
 */
export class NotificationService {
  readonly #storage: ScheduleStorage;
  readonly #show: (content: NotificationContent, time: number) => void;
  readonly #timer = new DueTimer(() => this.showDue());
  #running = false;

  /** `show` is told for which moment the notification was meant. */
  constructor(storage: ScheduleStorage, show: (content: NotificationContent, time: number) => void) {
    this.#storage = storage;
    this.#show = show;
  }

  /** Begins to show what falls due. Of several windows only one may do so. */
  start(): Promise<void> {
    this.#running = true;
    return this.showDue();
  }

  stop(): void {
    this.#running = false;
    this.#timer.stop();
  }

  /** Shows it now or as scheduled. A schedule whose time has passed shows nothing. */
  async create(content: NotificationContent, schedule?: NotificationSchedule): Promise<void> {
    if (!schedule) {
      this.#show(content, Date.now());
      return;
    }
    const next = nextNotificationTime(schedule, Date.now());
    if (next === undefined) return;
    await this.#change((schedules) => {
      const id = schedules.reduce((highest, other) => Math.max(highest, other.id), 0) + 1;
      return [...schedules, { id, content, schedule, next }];
    });
  }

  /** All that is scheduled, by this window or another one. */
  async list(): Promise<readonly ScheduledNotification[]> {
    await this.#storage.reload();
    return this.#storage.read();
  }

  cancel(matches: (notification: ScheduledNotification) => boolean): Promise<void> {
    return this.#change((schedules) => schedules.filter((notification) => !matches(notification)));
  }

  /** Shows what has fallen due. Called by the timer and whenever the app comes back into view. */
  async showDue(): Promise<void> {
    if (!this.#running) return;
    await this.#change((schedules) => {
      const now = Date.now();
      return schedules.flatMap((notification) => {
        const { schedule, content } = notification;
        const isDue = notification.next <= now;
        const until = ("at" in schedule && schedule.until) || Number.POSITIVE_INFINITY;
        // Nobody has seen it, and the clock may be ahead: a later start with the right one finds its time again.
        if (isDue && until <= now && now < until + month) return [{ ...notification, next: until + month }];
        if (isDue && until > now) this.#show(content, lastTimeUntil(now, notification));
        // The user may have travelled: what comes at a time of the day then comes at another moment.
        const next = nextNotificationTime(schedule, now);
        if (next === undefined) return isDue ? [] : [notification];
        return [next === notification.next ? notification : { ...notification, next }];
      });
    });
  }

  /** Each window writes all schedules, so they take turns. */
  #change(
    change: (schedules: readonly ScheduledNotification[]) => readonly ScheduledNotification[],
  ): Promise<void> {
    return runExclusively("notification-schedules", async () => {
      await this.#storage.reload();
      const before = this.#storage.read();
      const after = change(before);
      if (this.#running) this.#timer.set(after.map(({ next }) => next));
      const isSame = after.length === before.length && after.every((one, place) => one === before[place]);
      if (!isSame) await this.#storage.write(after);
    });
  }
}

/** What was missed several times is shown once, for its last time. */
function lastTimeUntil(
  now: number,
  { schedule, next }: Pick<ScheduledNotification, "schedule" | "next">,
): number {
  const later = nextNotificationTime(schedule, next);
  return later === undefined || later > now ? next : lastTimeUntil(now, { schedule, next: later });
}
