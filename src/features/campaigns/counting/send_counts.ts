import { ApiError, isPassingFailure } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { hasAccessToken } from "../../../core/session/session_tokens";
import { Notifier } from "../../../core/state/notifier";
import { isInternetDisconnected } from "../../../platform/connectivity/connectivity";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import { CampaignRepository } from "../campaign_repository";
import type { CampaignDetails } from "../records/campaign";
import {
  campaignsWithUnsentCounts,
  changeUnsentCounts,
  findUnsentCounts,
  isUnsettled,
  totalOf,
  type UnsentCounts,
} from "./unsent_counts";

/**
 * The service takes the user's total, not what he adds to it. So before a send it is asked for the one it has, which
 * another device may have raised, and whatever lowers it is made good. Two devices that send between each other's question
 * and send can still lose a few counts: only a service that takes what is added could rule that out.
 */

/** So many counts go out together. */
const batch = 5;
/** A page that closes can't wait for an answer before it sends: one that came so many milliseconds ago will do. */
const answerHolds = 5000;
/** A request without an answer may be held for so long on its way. */
const longestDelay = 300_000;
/** A service that is being replaced knows none of its campaigns for a while. */
const goneForGood = 7 * 86_400_000;

/** When the service last told its total. */
const told = new Map<number, number>();
/** Sends that have not begun yet: they take along whatever is counted until then. */
const queued = new Map<number, Promise<void>>();

interface CampaignNews {
  readonly id: number;
  /** None when the service no longer has the campaign. */
  readonly campaign?: CampaignDetails;
}

/** What the service has last said, for the counter that shows the campaign. */
export const campaignNews = new Notifier<CampaignNews | undefined>(undefined);

const inTurn = <Result>(campaignId: number, work: () => Promise<Result>): Promise<Result> =>
  runExclusively(`campaign-counts-${campaignId}`, work);

/** Loads a campaign to be counted. The user's total has what is still to be sent. */
export async function openCampaign(id: number, signal?: AbortSignal): Promise<CampaignDetails> {
  const campaign = await inTurn(id, () => loadCampaign(id, signal));
  if (findUnsentCounts(id)?.isBehind) void sendCounts(id);
  return campaign;
}

/** Keeps what was counted and sends it once there is enough of it. */
export function addCounts(campaignId: number, count: number): void {
  const before = findUnsentCounts(campaignId)?.waiting ?? 0;
  void changeUnsentCounts(campaignId, (counts) => counts && { ...counts, waiting: counts.waiting + count });
  // Without a network, not at every tap.
  if (Math.floor((before + count) / batch) > Math.floor(before / batch)) void sendCounts(campaignId);
}

/** Sends what is left of a campaign. What fails stays and goes out with the next ones. */
export function sendCounts(campaignId: number): Promise<void> {
  const waiting = queued.get(campaignId);
  if (waiting) return waiting;
  const send = inTurn(campaignId, () => {
    queued.delete(campaignId);
    return sendNow(campaignId);
  }).catch(handleGlobalException);
  queued.set(campaignId, send);
  return send;
}

export async function sendAllCounts(): Promise<void> {
  await Promise.all(campaignsWithUnsentCounts().map(sendCounts));
}

async function sendNow(id: number): Promise<void> {
  // Once the user has signed out, they wait for his return.
  if (!hasAccessToken() || isInternetDisconnected()) return;
  // Takes in what other windows have counted.
  const kept = await changeUnsentCounts(id, (counts) => counts);
  if (!kept || !isUnsettled(kept)) return;
  const isKnown = globalThis.document?.hidden && Date.now() - (told.get(id) ?? 0) < answerHolds;
  if (kept.sending > 0 || !isKnown) await loadCampaign(id);

  // Stored first: after a crash it shows that these may have arrived.
  const counts = await changeUnsentCounts(
    id,
    (counts) => counts && { ...counts, sending: counts.sending + counts.waiting, waiting: 0 },
  );
  if (!counts || (counts.sending === 0 && !counts.isBehind)) return;
  const total = counts.confirmed + counts.sending;
  try {
    await new CampaignRepository().sendCount(counts.participationId, total);
  } catch (error) {
    await changeUnsentCounts(id, (counts) => counts && afterFailure(counts, error));
    if (error instanceof ApiError && error.statusCode === 404) await loadCampaign(id);
    throw error;
  }
  await changeUnsentCounts(id, (counts) => counts && afterSend(counts, total));
}

/** Another window may have sent more meanwhile, if the browser froze this one on its way. */
function afterSend(counts: UnsentCounts, total: number): UnsentCounts {
  if (total < counts.confirmed) return { ...counts, isBehind: true };
  const rest = Math.max(0, totalOf(counts) - total);
  const waiting = Math.min(counts.waiting, rest);
  return { ...counts, confirmed: total, isBehind: false, sending: rest - waiting, waiting };
}

/** Refused counts wait again. Of those without an answer, the service's next total tells whether they have arrived. */
function afterFailure(counts: UnsentCounts, error: unknown): UnsentCounts {
  if (isPassingFailure(error)) return { ...counts, doubtedUntil: Date.now() + longestDelay };
  return { ...counts, sending: 0, waiting: counts.sending + counts.waiting };
}

async function loadCampaign(id: number, signal?: AbortSignal): Promise<CampaignDetails> {
  let details: CampaignDetails;
  try {
    details = await new CampaignRepository().readCampaign(id, signal);
  } catch (error) {
    if (error instanceof ApiError && error.statusCode === 404) {
      await changeUnsentCounts(id, (counts) => counts && afterLoss(counts));
      campaignNews.value = { id };
    }
    throw error;
  }
  const counts = (await changeUnsentCounts(id, (counts) => takeTotal(counts, details)))!;
  told.set(id, Date.now());
  const campaign = { ...details, userCount: totalOf(counts) };
  campaignNews.value = { id, campaign };
  return campaign;
}

/** If the service's total has not grown by the last counts, they have not arrived and go out again. */
function takeTotal(
  counts: UnsentCounts | undefined,
  { participationId, userCount }: CampaignDetails,
): UnsentCounts {
  const { sending = 0, waiting = 0, doubtedUntil = 0 } = counts ?? {};
  // A new participation begins at 0.
  const confirmed = counts?.participationId === participationId ? counts.confirmed : 0;
  return {
    participationId,
    confirmed: Math.max(userCount, confirmed),
    isBehind: userCount < confirmed,
    sending: 0,
    waiting: userCount < confirmed + sending ? waiting + sending : waiting,
    doubtedUntil: doubtedUntil > Date.now() ? doubtedUntil : undefined,
  };
}

function afterLoss(counts: UnsentCounts): UnsentCounts | undefined {
  const { goneSince = Date.now() } = counts;
  return Date.now() - goneSince > goneForGood ? undefined : { ...counts, goneSince };
}
