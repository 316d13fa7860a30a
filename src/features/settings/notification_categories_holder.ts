import { NotificationManager } from "../../core/notifications/notification_manager";
import {
  loadNotificationPreferences,
  type NotificationPreferences,
  saveNotificationPreferences,
} from "../../core/notifications/notification_preferences";
import { serviceRegistry } from "../../core/registry/service_registry";
import type { LoadState } from "../../core/state/load_state";
import { runRequest } from "../../core/state/run_request";
import { StateHolder } from "../../core/state/state_holder";
import { runExclusively } from "../../platform/locks/run_exclusively";

/** The kinds of messages that the user can switch on the screen, in their order. */
export const shownCategories = ["doubt", "idea", "competition", "abstinence", "notification"] as const;
export type ShownCategory = (typeof shownCategories)[number];

interface NotificationCategoriesState {
  /** As the user has them before him, saved or not. */
  readonly preferences: NotificationPreferences;
  readonly loading: LoadState<NotificationPreferences>;
  readonly saving: LoadState<void>;
}

const withAll = (on: boolean): NotificationPreferences => ({
  doubt: on,
  idea: on,
  wiki: on,
  competition: on,
  abstinence: on,
  notification: on,
});

/** A screen that is opened anew must not overtake what the one before is still sending. */
const inTurn = <T>(work: () => Promise<T>) => runExclusively("notification categories", work);

/** Which messages of the service the user wants. The service keeps them; the app's own reminders follow. */
export class NotificationCategoriesHolder extends StateHolder<NotificationCategoriesState> {
  /** As they were last loaded or saved. */
  #saved = withAll(false);

  constructor() {
    super({ preferences: withAll(false), loading: { status: "initial" }, saving: { status: "initial" } });
  }

  /** Whether all that are shown are on, or some of them, or none. */
  get selection(): boolean | "some" {
    const on = shownCategories.filter((category) => this.state.preferences[category]).length;
    return on === shownCategories.length || (on > 0 && "some");
  }

  /** Whether there are changes that are neither saved nor being sent. */
  get isUnsaved(): boolean {
    const { preferences, saving } = this.state;
    return saving.status !== "loading" && JSON.stringify(preferences) !== JSON.stringify(this.#saved);
  }

  async load(): Promise<void> {
    await runRequest(
      () => inTurn(() => loadNotificationPreferences(this.closeSignal)),
      (loading) => {
        if (loading.status === "success") this.#saved = loading.data;
        const preferences = loading.status === "success" ? loading.data : this.state.preferences;
        this.emit({ ...this.state, preferences, loading });
      },
    );
  }

  toggle(category: ShownCategory): void {
    const { preferences } = this.state;
    this.emit({ ...this.state, preferences: { ...preferences, [category]: !preferences[category] } });
  }

  /** All on or all off, with the kind that is not shown. A mixed choice stays as it is. */
  toggleAll(): void {
    const { selection } = this;
    if (selection !== "some") this.emit({ ...this.state, preferences: withAll(!selection) });
  }

  /** Sends the choice, once at a time, and gives what came of it. What is changed until then is sent as well. */
  async save(): Promise<LoadState<void>> {
    const { saving } = this.state;
    if (saving.status === "loading") return saving;
    const send = async () => {
      const { preferences } = this.state;
      await saveNotificationPreferences(preferences);
      this.#saved = preferences;
      const manager = serviceRegistry.get(NotificationManager);
      await manager.findNotificationProvider("abstinence").setEnabled(preferences.abstinence);
      if (this.state.preferences !== preferences) await send();
    };
    return runRequest(
      () => inTurn(send),
      (saving) => this.emit({ ...this.state, saving }),
    );
  }
}
