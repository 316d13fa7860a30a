import type {
  NotificationContent,
  NotificationSchedule,
} from "../../platform/notifications/notification_content";
import type { NotificationService } from "../../platform/notifications/notification_service";
import { debugPrint } from "../logging/debug_print";
import type { SettingsKey } from "../settings/settings_keys";
import type { SettingsStore } from "../settings/settings_store";
import { Notifier } from "../state/notifier";
import type { LocalNotificationRequest, NotificationRepeatRule } from "./local_notification_request";
import {
  type NotificationChannel,
  type NotificationFeature,
  notificationChannels,
} from "./notification_channels";
import {
  buildNotificationPayload,
  type NotificationPayload,
  parseNotificationPayload,
} from "./notification_payload";
import {
  loadNotificationProviderSettings,
  type NotificationProviderSettings,
  notificationProviderSettingsKey,
  saveNotificationProviderSettings,
} from "./notification_provider_settings";
import { notificationSources } from "./notification_sources";

let lastId = 0;

/** The time, but never the same for two. */
function makeNotificationId(): number {
  lastId = Math.max(Date.now(), lastId + 1);
  return lastId;
}

/** One feature's way to its notifications. It never touches those of another feature. */
export class NotificationProvider {
  readonly name: string;
  readonly channel: NotificationChannel;
  readonly #service: NotificationService;
  readonly #store: SettingsStore;
  readonly #settingsKey: SettingsKey;
  #lastSchedule: Promise<unknown> = Promise.resolve();
  /** Whether the user wants the feature's notifications, for whoever schedules them. */
  readonly enabledNotifier: Notifier<boolean>;

  constructor(feature: NotificationFeature, service: NotificationService, store: SettingsStore) {
    this.name = notificationSources[feature].provider;
    this.channel = notificationChannels[feature];
    this.#service = service;
    this.#store = store;
    this.#settingsKey = notificationProviderSettingsKey(feature);
    this.enabledNotifier = new Notifier(this.settings.enabled);
  }

  get settings(): NotificationProviderSettings {
    return loadNotificationProviderSettings(this.#store, this.#settingsKey);
  }

  /** Switches the feature's notifications. Off also cancels those that are scheduled. */
  async setEnabled(enabled: boolean): Promise<void> {
    try {
      await saveNotificationProviderSettings(this.#store, this.#settingsKey, { ...this.settings, enabled });
    } finally {
      // After that, so that nothing which is being scheduled slips through; on a full phone all the same.
      if (!enabled) await this.cancelAll();
    }
    this.enabledNotifier.value = enabled;
  }

  showLocalNotificationNow(request: LocalNotificationRequest): Promise<number | undefined> {
    return this.#create(request);
  }

  /**
   * Shows it once; if the app opens only after `until`, not at all. Gives its id, or nothing while the feature's
   * notifications are off.
   */
  scheduleLocalNotificationAt(
    time: Date,
    request: LocalNotificationRequest,
    until?: Date,
  ): Promise<number | undefined> {
    return this.#create(request, { at: time.getTime(), until: until?.getTime() });
  }

  /** Shows it again and again. Gives its id, or nothing while the feature's notifications are off. */
  scheduleLocalNotification(
    request: LocalNotificationRequest,
    rule: NotificationRepeatRule,
  ): Promise<number | undefined> {
    const schedule: NotificationSchedule = {
      secondOfDay: rule.hour * 3600 + rule.minute * 60 + (rule.second ?? 0),
      weekdays: rule.weekdays,
      from: (rule.firstAt ?? new Date()).getTime(),
      until: rule.endAt?.getTime(),
      times: rule.repeat,
    };
    return this.#create(request, schedule, rule);
  }

  /** By tag, when each of the feature's notifications comes next. */
  async findNextTimes(): Promise<ReadonlyMap<string | undefined, readonly number[]>> {
    const times = new Map<string | undefined, number[]>();
    for (const { content, next } of await this.#service.list()) {
      const payload = parseNotificationPayload(content.payload);
      if (payload?.provider === this.name) times.set(payload.tag, [...(times.get(payload.tag) ?? []), next]);
    }
    return times;
  }

  cancelById(id: number): Promise<void> {
    return this.#cancel((payload) => payload.notificationId === id);
  }

  cancelByTag(tag: string): Promise<void> {
    return this.#cancel((payload) => payload.tag === tag);
  }

  cancelAll(): Promise<void> {
    return this.#cancel(() => true);
  }

  /**
   * Replaces all schedules of the feature, or those with a tag. Two replacements that overlap run one after the other,
   * so that no reminder is left doubled.
   */
  replaceAll(schedule: () => Promise<void>, tag?: string): Promise<void> {
    const next = this.#lastSchedule.then(async () => {
      await (tag === undefined ? this.cancelAll() : this.cancelByTag(tag));
      await schedule();
    });
    this.#lastSchedule = next.catch(() => undefined);
    return next;
  }

  async #create(
    request: LocalNotificationRequest,
    schedule?: NotificationSchedule,
    notificationRepeat?: NotificationRepeatRule,
  ): Promise<number | undefined> {
    const { settings, channel } = this;
    if (!settings.enabled) {
      debugPrint(`The notification service for ${this.name} is disabled.`);
      return undefined;
    }
    if (request.id !== undefined) await this.cancelById(request.id);
    const notificationId = request.id ?? makeNotificationId();
    const { key: channelKey, groupKey, importance, vibrationPattern } = channel;
    const { title, body, tag, data, actions, alarm = false } = request;
    const content: NotificationContent = {
      channelKey,
      groupKey,
      importance,
      silent: !(channel.playSound ?? settings.playSound),
      sound: channel.soundSource ?? settings.sound,
      vibrationPattern: (channel.vibration ?? settings.vibration) ? vibrationPattern : [],
      title,
      body,
      actions,
      category: request.category ?? (alarm ? "alarm" : undefined),
      wakeUpScreen: alarm || request.wakeUpScreen,
      criticalAlert: alarm,
      locked: alarm,
      payload: buildNotificationPayload({
        notificationId,
        channelKey,
        provider: this.name,
        tag,
        notificationRepeat,
        data,
      }),
    };
    await this.#service.create(content, schedule);
    debugPrint(`${this.name} created the notification ${notificationId} on ${channelKey}`);
    return notificationId;
  }

  #cancel(matches: (payload: NotificationPayload) => boolean): Promise<void> {
    return this.#service.cancel(({ content }) => {
      const payload = parseNotificationPayload(content.payload);
      return payload?.provider === this.name && matches(payload);
    });
  }
}
