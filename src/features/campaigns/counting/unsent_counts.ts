import { JsonRecord } from "../../../core/api/json_record";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";

const settingsKey = "CAMPAIGN_UNSENT_COUNTS";

/** What the user has counted for a campaign, as far as the service has taken it and beyond. */
export interface UnsentCounts {
  readonly participationId: number;
  /** The highest total of his that the service has told or taken. It only grows. */
  readonly confirmed: number;
  /** The service has a lower one since: an earlier total has overtaken a later one. */
  readonly isBehind?: boolean;
  /** On their way: whether they have arrived isn't known. */
  readonly sending: number;
  readonly waiting: number;
  /** Until this moment, a request without an answer may still be carried out, and take counts back. */
  readonly doubtedUntil?: number;
  /** When the service first said that there is no such campaign. */
  readonly goneSince?: number;
}

type CountsByCampaign = Readonly<Record<string, UnsentCounts | undefined>>;

const settings = () => serviceRegistry.get(SettingsStore);

const read = (stored: unknown): CountsByCampaign =>
  (JsonRecord.parse(typeof stored === "string" ? stored : "")?.value ?? {}) as CountsByCampaign;

/** They lie in the settings, where they outlive the page and other windows find them. */
const readAll = (): CountsByCampaign => read(settings().readText(settingsKey));

export const findUnsentCounts = (campaignId: number): UnsentCounts | undefined => readAll()[campaignId];

export const totalOf = ({ confirmed, sending, waiting }: UnsentCounts): number =>
  confirmed + sending + waiting;

/** Whether the service has still to be told, or asked, something. */
export const isUnsettled = ({ sending, waiting, isBehind, doubtedUntil }: UnsentCounts): boolean =>
  sending + waiting > 0 || isBehind === true || doubtedUntil !== undefined;

export const campaignsWithUnsentCounts = (): number[] =>
  Object.entries(readAll())
    .filter(([, counts]) => counts && isUnsettled(counts))
    .map(([id]) => Number(id));

/** Other windows may change them at the same time. Gives what has come of it. */
export async function changeUnsentCounts(
  campaignId: number,
  change: (counts: UnsentCounts | undefined) => UnsentCounts | undefined,
): Promise<UnsentCounts | undefined> {
  const changeAll = (stored: unknown) => {
    const all = read(stored);
    return JSON.stringify({ ...all, [campaignId]: change(all[campaignId]) });
  };
  // Where they can't be stored, they are still in memory.
  await settings().update(settingsKey, changeAll).catch(handleGlobalException);
  return findUnsentCounts(campaignId);
}
