import { shortcutChannel } from "../../platform/phone_channel/phone_channel";
import { JsonRecord } from "../api/json_record";

/** An icon on the phone's home screen that opens one entry of the app. */
interface AppShortcut {
  readonly id: string;
  readonly label: string;
  readonly iconPath: string;
  /** Comes back as "shortcut_action" when the shortcut is used. */
  readonly actionKey: string;
}

/** Whether the phone can keep any: a browser has none. */
export const hasAppShortcuts = (): boolean => shortcutChannel.isAnswered;

/** The ids of the shortcuts that the user has. */
export async function getAppShortcuts(): Promise<string[]> {
  const shortcuts = await shortcutChannel.invoke("getShortcuts", { onlyActived: true });
  return new JsonRecord({ shortcuts }).records("shortcuts", (shortcut) => shortcut.text("id"));
}

/** False when the phone cannot keep it. */
export async function createAppShortcut({ id, label, iconPath, actionKey }: AppShortcut): Promise<boolean> {
  const values = { id, shortLabel: label, longLabel: label, iconPath, actionKey };
  return (await shortcutChannel.invoke("createShortcut", values)) === true;
}

export async function disableAppShortcuts(ids: readonly string[]): Promise<boolean> {
  return (await shortcutChannel.invoke("disableShortcuts", { ids })) === true;
}
