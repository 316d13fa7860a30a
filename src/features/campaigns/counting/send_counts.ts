import { ApiError } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { hasAccessToken } from "../../../core/session/session_tokens";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import { CampaignRepository } from "../campaign_repository";
import type { CampaignDetails } from "../records/campaign";
import {
  campaignsWithUnsentCounts,
  findUnsentCounts,
  keepUnsentCounts,
  reloadUnsentCounts,
} from "./unsent_counts";

/** So many counts go out together. */
const batch = 5;

/** Campaigns whose total the service has told since the app's start. */
const checked = new Set<number>();
/** Sends that have not begun yet: they take along whatever is counted until then. */
const queued = new Map<number, Promise<void>>();

const inTurn = <Result>(campaignId: number, work: () => Promise<Result>): Promise<Result> =>
  runExclusively(`campaign-counts-${campaignId}`, work);

/** Loads a campaign to be counted. The user's total has what is still to be sent. */
export const openCampaign = (id: number, signal?: AbortSignal): Promise<CampaignDetails> =>
  inTurn(id, () => loadCampaign(id, signal));

/** Keeps what was counted and sends it once there is enough of it. */
export function addCounts(campaignId: number, count: number): void {
  const counts = findUnsentCounts(campaignId);
  // The campaign is gone.
  if (!counts) return;
  const waiting = counts.waiting + count;
  void keepUnsentCounts(campaignId, { ...counts, waiting });
  // Without a network, not at every tap.
  if (Math.floor(waiting / batch) > Math.floor(counts.waiting / batch)) void sendCounts(campaignId);
}

/** Sends what is left of a campaign. What fails stays and goes out with the next ones. */
export function sendCounts(campaignId: number): Promise<void> {
  const waiting = queued.get(campaignId);
  if (waiting) return waiting;
  const send = inTurn(campaignId, () => {
    queued.delete(campaignId);
    return sendNow(campaignId);
  }).catch((error) => {
    // A campaign that is gone takes nothing any more.
    if (error instanceof ApiError && error.statusCode === 404) void keepUnsentCounts(campaignId, undefined);
    handleGlobalException(error);
  });
  queued.set(campaignId, send);
  return send;
}

export async function sendAllCounts(): Promise<void> {
  await Promise.all(campaignsWithUnsentCounts().map(sendCounts));
}

async function sendNow(campaignId: number): Promise<void> {
  // Once the user has signed out, they wait for his return.
  if (!hasAccessToken()) return;
  await reloadUnsentCounts();
  const kept = findUnsentCounts(campaignId);
  if (!kept || kept.sending + kept.waiting === 0) return;
  if (kept.sending > 0 || !checked.has(campaignId)) await loadCampaign(campaignId);
  const counts = findUnsentCounts(campaignId);
  if (!counts || counts.waiting === 0) return;

  const { participationId, confirmed, waiting: sending } = counts;
  // Stored first: after a crash it shows that these may have arrived.
  await keepUnsentCounts(campaignId, { participationId, confirmed, sending, waiting: 0 });
  const total = confirmed + sending;
  await new CampaignRepository().sendCount(participationId, total);
  await reloadUnsentCounts();
  const rest = findUnsentCounts(campaignId);
  if (!rest) return;
  // A tap in another window may have written the sent ones back to those that wait.
  const waiting = rest.sending + rest.waiting - sending;
  await keepUnsentCounts(campaignId, { ...rest, confirmed: total, sending: 0, waiting });
}

/** The service's total tells whether the last counts have arrived: if it has not moved, they go out again. */
async function loadCampaign(id: number, signal?: AbortSignal): Promise<CampaignDetails> {
  const details = await new CampaignRepository().readCampaign(id, signal);
  const { participationId, userCount } = details;
  const kept = findUnsentCounts(id);
  let waiting = 0;
  // Those of another user are not this one's.
  if (kept?.participationId === participationId) {
    waiting = kept.waiting + (userCount === kept.confirmed ? kept.sending : 0);
  }
  checked.add(id);
  void keepUnsentCounts(id, { participationId, confirmed: userCount, sending: 0, waiting });
  return { ...details, userCount: userCount + waiting };
}
