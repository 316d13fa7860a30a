import { exchangeUserRows, findLastRows } from "../database/exchange_user_rows";
import { openApplicationDatabase } from "../database/open_databases";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import {
  exchangeUserSettings,
  findLastNotification,
  forgetSettingsAside,
  hasSettingsAside,
  type LeftData,
} from "./exchange_user_settings";
import { loadSavedUser } from "./saved_user";

/**
 * Whose the data on this phone are: those of the user who signed in last, also while nobody is signed in. When another
 * one signs in, they are laid aside, with all that was never sent, until their owner is back.
 */
export const dataOwnerKey = "DATA_OWNER";

/** What the owner left when he signed out. Whatever came later goes to the one who signs in next. */
const leftKey = "DATA_LEFT_BY_OWNER";

const settings = () => serviceRegistry.get(SettingsStore);

export const findDataOwner = (): number | undefined => settings().readNumber(dataOwnerKey);

/** Whose is what is written now. Who has not signed out himself, but whose session has ended, still writes his own. */
export const findWriter = (): number | undefined =>
  loadSavedUser()?.id ?? (settings().has(leftKey) ? undefined : findDataOwner());

/** For a user who signs out. */
export async function leaveData(): Promise<void> {
  if (findDataOwner() === undefined || settings().has(leftKey)) return;
  const lastRows = await findLastRows(await openApplicationDatabase());
  const left: LeftData = { lastRows, lastNotification: findLastNotification() };
  await settings().write(leftKey, JSON.stringify(left));
}

/**
 * Makes the data those of the user who signs in, and gives whether they were another one's until now. A run that was
 * cut short is made up for by the next one.
 */
export async function takeOverData(user: number): Promise<boolean> {
  const owner = findDataOwner() ?? user;
  if (owner !== user || hasSettingsAside(user)) {
    const left: LeftData | null = JSON.parse(settings().readText(leftKey) ?? "null");
    await exchangeUserRows(await openApplicationDatabase(), owner, user, left?.lastRows);
    await exchangeUserSettings(owner, user, left ?? undefined);
  }
  if (findDataOwner() !== user) await settings().write(dataOwnerKey, user);
  await forgetSettingsAside(user);
  await settings().remove(leftKey);
  return owner !== user;
}
