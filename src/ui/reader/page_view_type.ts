import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";

/** The readers choose for themselves: one setting for the Quran, one for the prayer books. */
export type PageViewKey = "QURAN_PAGE_VIEW_TYPE" | "PRAYER_PAGE_VIEW_TYPE";

/** Stored by their places in this list. */
const types = ["PageByPage", "Scrollable"] as const;

/** Pages that are turned, or one text that scrolls from its beginning to its end. */
export type PageViewType = (typeof types)[number];

export const readPageViewType = (key: PageViewKey): PageViewType =>
  types[serviceRegistry.get(SettingsStore).readNumber(key) ?? 1] ?? "Scrollable";

export const writePageViewType = (key: PageViewKey, type: PageViewType): Promise<void> =>
  serviceRegistry.get(SettingsStore).write(key, types.indexOf(type));
