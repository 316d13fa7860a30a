import { ApiClient } from "../../api/api_client";
import { buildApiUrl } from "../../api/api_url";
import { serviceRegistry } from "../../registry/service_registry";
import { ServiceSettingsHolder } from "../../state/service_settings_holder";
import {
  emptySchedule,
  type WeekNotifySchedule,
  weekNotifyScheduleFromJson,
  weekNotifyScheduleToJson,
} from "./week_notify_schedule";
import { rescheduleWeeklyReminder, type WeeklyReminder } from "./weekly_reminders";

/**
 * The settings of one weekly reminder. The phone's notifications follow whatever was last loaded or saved; when a
 * request fails they stay as they are.
 */
export class WeeklyReminderHolder extends ServiceSettingsHolder<WeekNotifySchedule> {
  readonly #client = serviceRegistry.get(ApiClient);
  readonly #reminder: WeeklyReminder;

  constructor(reminder: WeeklyReminder) {
    super(`weekly reminder ${reminder.projectId}`, emptySchedule);
    this.#reminder = reminder;
  }

  protected override async fetch(signal: AbortSignal): Promise<WeekNotifySchedule> {
    const url = buildApiUrl("notification/weekNotifyApi/getWeekNotify/", { lang: true });
    const query = { project_id: this.#reminder.projectId };
    const answer = await this.#client.getApiRequest(url, { query, signal });
    const schedule = weekNotifyScheduleFromJson(answer.json.list("data"));
    await rescheduleWeeklyReminder(this.#reminder, schedule);
    return schedule;
  }

  protected override async send(schedule: WeekNotifySchedule): Promise<void> {
    const { projectId, type } = this.#reminder;
    const url = buildApiUrl("notification/weekNotifyApi/addWeekNotify/", { lang: true });
    const body = { input: weekNotifyScheduleToJson(schedule), project_id: projectId, type };
    await this.#client.postApiRequest(url, body);
    await rescheduleWeeklyReminder(this.#reminder, schedule);
  }
}
