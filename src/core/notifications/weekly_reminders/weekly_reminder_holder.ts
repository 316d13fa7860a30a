import { runExclusively } from "../../../platform/locks/run_exclusively";
import { ApiClient } from "../../api/api_client";
import { buildApiUrl } from "../../api/api_url";
import { serviceRegistry } from "../../registry/service_registry";
import type { LoadState } from "../../state/load_state";
import { runRequest } from "../../state/run_request";
import { StateHolder } from "../../state/state_holder";
import {
  emptySchedule,
  type WeekNotifySchedule,
  weekNotifyScheduleFromJson,
  weekNotifyScheduleToJson,
} from "./week_notify_schedule";
import { rescheduleWeeklyReminder, type WeeklyReminder } from "./weekly_reminders";

interface WeeklyReminderState {
  /** As the user has it before him, saved or not. */
  readonly schedule: WeekNotifySchedule;
  readonly loading: LoadState<WeekNotifySchedule>;
  readonly saving: LoadState<void>;
}

/**
 * The settings of one weekly reminder. The service keeps them, and the phone's notifications follow whatever was
 * last loaded or saved; when a request fails they stay as they are.
 */
export class WeeklyReminderHolder extends StateHolder<WeeklyReminderState> {
  readonly #client = serviceRegistry.get(ApiClient);
  readonly #reminder: WeeklyReminder;
  /** As it was last loaded or saved. */
  #saved = emptySchedule;

  constructor(reminder: WeeklyReminder) {
    super({ schedule: emptySchedule, loading: { status: "initial" }, saving: { status: "initial" } });
    this.#reminder = reminder;
  }

  /** Whether there are changes that are neither saved nor being sent. */
  get isUnsaved(): boolean {
    const { schedule, saving } = this.state;
    return saving.status !== "loading" && JSON.stringify(schedule) !== JSON.stringify(this.#saved);
  }

  async load(): Promise<void> {
    const url = buildApiUrl("notification/weekNotifyApi/getWeekNotify/", { lang: true });
    const options = { query: { project_id: this.#reminder.projectId }, signal: this.closeSignal };
    await runRequest(
      () =>
        this.#inTurn(async () => {
          const answer = await this.#client.getApiRequest(url, options);
          const schedule = weekNotifyScheduleFromJson(answer.json.list("data"));
          await rescheduleWeeklyReminder(this.#reminder, schedule);
          this.#saved = schedule;
          return schedule;
        }),
      (loading) => {
        const schedule = loading.status === "success" ? loading.data : this.state.schedule;
        this.emit({ ...this.state, schedule, loading });
      },
    );
  }

  /** Changes what the user has before him. Nothing is sent yet. */
  change(schedule: WeekNotifySchedule): void {
    this.emit({ ...this.state, schedule });
  }

  /**
   * Sends the schedule, once at a time, and gives what came of it, also when the user leaves meanwhile. What he changes
   * until then is sent as well.
   */
  async save(): Promise<LoadState<void>> {
    const { loading, saving } = this.state;
    if (loading.status === "loading" || saving.status === "loading") return saving;
    const { projectId, type } = this.#reminder;
    const url = buildApiUrl("notification/weekNotifyApi/addWeekNotify/", { lang: true });
    const send = async () => {
      const { schedule } = this.state;
      const body = { input: weekNotifyScheduleToJson(schedule), project_id: projectId, type };
      await this.#client.postApiRequest(url, body);
      await rescheduleWeeklyReminder(this.#reminder, schedule);
      this.#saved = schedule;
      if (this.state.schedule !== schedule) await send();
    };
    return runRequest(
      () => this.#inTurn(send),
      (step) => this.emit({ ...this.state, saving: step }),
    );
  }

  /** A screen that is opened anew must not overtake what the one before is still sending. */
  #inTurn<T>(work: () => Promise<T>): Promise<T> {
    return runExclusively(`weekly reminder ${this.#reminder.projectId}`, work);
  }
}
