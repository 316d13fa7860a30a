import { JsonRecord } from "../../../core/api/json_record";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";

const settingsKey = "CAMPAIGN_UNSENT_COUNTS";

/** What the user has counted for a campaign, as far as the service has taken it and beyond. */
export interface UnsentCounts {
  readonly participationId: number;
  /** His total as the service last told or took it. */
  readonly confirmed: number;
  /** On their way: whether they have arrived isn't known. */
  readonly sending: number;
  readonly waiting: number;
}

type CountsByCampaign = Readonly<Record<string, UnsentCounts>>;

/** They lie in the settings, where they outlive the page and other windows find them. */
function readAll(): CountsByCampaign {
  const stored = JsonRecord.parse(serviceRegistry.get(SettingsStore).readText(settingsKey) ?? "");
  return (stored?.value ?? {}) as CountsByCampaign;
}

export const findUnsentCounts = (campaignId: number): UnsentCounts | undefined => readAll()[campaignId];

/** The campaigns of which something has still to be sent. */
export const campaignsWithUnsentCounts = (): number[] =>
  Object.entries(readAll())
    .filter(([, { sending, waiting }]) => sending + waiting > 0)
    .map(([id]) => Number(id));

export async function keepUnsentCounts(campaignId: number, counts: UnsentCounts | undefined): Promise<void> {
  const all = JSON.stringify({ ...readAll(), [campaignId]: counts });
  // Where they can't be stored, they are still in memory.
  await serviceRegistry.get(SettingsStore).write(settingsKey, all).catch(handleGlobalException);
}

/** Takes in what another window has kept a moment ago. */
export const reloadUnsentCounts = (): Promise<void> => serviceRegistry.get(SettingsStore).reload(settingsKey);
