import { DueTimer } from "../timers/due_timer";
import { isInTime } from "../timers/is_in_time";

/** Alarms are told apart by their moment, in milliseconds since 1970. */
export interface Alarm {
  readonly at: number;
}

/** Keeps over a restart what one window plans and another may ring. */
interface AlarmStorage<Planned extends Alarm> {
  readPlan(): readonly Planned[];
  writePlan(alarms: readonly Planned[]): Promise<void>;
  /** The moment up to which everything has rung or was missed. */
  readHandledUntil(): number;
  writeHandledUntil(moment: number): Promise<void>;
}

/**
 * Stands in for the phone's own alarms: a browser has none, so the plan is kept by the app, and a timer runs while
 * one of its windows is open.
 */
export class AlarmClock<Planned extends Alarm> {
  readonly #storage: AlarmStorage<Planned>;
  readonly #timer = new DueTimer(() => this.ringDue());
  #ring: ((alarm: Planned) => void) | undefined;
  #miss: ((alarms: readonly Planned[]) => void) | undefined;

  constructor(storage: AlarmStorage<Planned>) {
    this.#storage = storage;
  }

  /** Begins to ring. Of several windows only one may do so. `onMiss` hears of what came due while none was open. */
  start(onRing: (alarm: Planned) => void, onMiss: (alarms: readonly Planned[]) => void): void {
    this.#ring = onRing;
    this.#miss = onMiss;
    this.ringDue();
  }

  stop(): void {
    this.#ring = undefined;
    this.#timer.stop();
  }

  /** The alarm that has come at a moment, as long as it may ring. */
  findDue(at: number): Planned | undefined {
    return at <= Date.now() && isInTime(at)
      ? this.#storage.readPlan().find((alarm) => alarm.at === at)
      : undefined;
  }

  /**
   * Sets these alarms in place of all that are still to come. What is due this very moment rings all the same. False
   * when nothing had to be changed.
   */
  async replaceAll(alarms: readonly Planned[]): Promise<boolean> {
    const now = Date.now();
    const plan = this.#storage.readPlan();
    const coming = alarms.filter(({ at }) => at > now);
    if (JSON.stringify(coming) === JSON.stringify(plan.filter(({ at }) => at > now))) return false;
    const handledUntil = this.#storage.readHandledUntil();
    const earlier = plan.filter(({ at }) => at <= now && (at > handledUntil || isInTime(at)));
    const written = this.#storage.writePlan([...earlier, ...coming]);
    this.ringDue();
    await written;
    return true;
  }

  /** Called by the timer, and by whoever hears that another window has changed the plan. */
  readonly ringDue = (): void => {
    if (!this.#ring) return;
    const now = Date.now();
    const plan = this.#storage.readPlan();
    const handledUntil = this.#storage.readHandledUntil();
    const due = plan.filter(({ at }) => at <= now && at > handledUntil).sort((a, b) => a.at - b.at);
    // The clock may have been put back since.
    if (due.length > 0 || handledUntil > now) void this.#storage.writeHandledUntil(now);
    this.#timer.set(plan.map(({ at }) => at).filter((at) => at > now));

    const last = due.at(-1);
    const ringing = last && isInTime(last.at) ? last : undefined;
    const missed = ringing ? due.slice(0, -1) : due;
    if (missed.length > 0) this.#miss?.(missed);
    if (ringing) this.#ring(ringing);
  };
}
