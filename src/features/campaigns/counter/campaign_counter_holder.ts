import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { Notifier } from "../../../core/state/notifier";
import { StateHolder } from "../../../core/state/state_holder";
import { DueTimer } from "../../../platform/timers/due_timer";
import { findOfflineLock, type OfflineLock, saveOfflineLock } from "../counting/offline_locks";
import { addCounts, campaignNews, openCampaign, sendCounts } from "../counting/send_counts";
import { findUnsentCounts, totalOf } from "../counting/unsent_counts";
import { followTotals, type LiveTotals } from "../live/live_totals";
import { type CampaignDetails, endMoment, isCampaignFinished } from "../records/campaign";

/** Taps don't count until then. Moments are milliseconds since 1970. */
export interface CountingWait {
  readonly from: number;
  readonly until: number;
  /** After a number that was added at once, in place of the moment between two taps. */
  readonly isLock: boolean;
}

/** A campaign with what decides whether it can be counted at once. */
export interface OpenedCampaign {
  readonly campaign: CampaignDetails;
  readonly lock?: OfflineLock;
}

export async function openCounter(id: number, signal?: AbortSignal): Promise<OpenedCampaign> {
  const findLock = findOfflineLock(id).catch((error) => void handleGlobalException(error));
  const [campaign, lock] = await Promise.all([openCampaign(id, signal), findLock]);
  return { campaign, lock: lock ?? undefined };
}

/** How long the circle's ring takes to come and to go, beside the wait itself. */
const ringMargin = 500;

/** One that begins in the future comes from a clock that was ahead, and could last for days. */
const isUnderWay = ({ from, until }: CountingWait): boolean => from <= Date.now() && Date.now() < until;

/**
 * Counts for one campaign at a time. Its state is that campaign, whose totals change as others count; none before the
 * first, and when the service no longer has it.
 */
export class CampaignCounterHolder extends StateHolder<CampaignDetails | undefined> {
  /** What the user himself has counted. */
  readonly counted = new Notifier(0);
  readonly wait = new Notifier<CountingWait | undefined>(undefined);
  readonly #onEnd: () => void;
  readonly #endTimer = new DueTimer(() => this.#watchEnd());
  readonly #waitTimer = new DueTimer(() => this.#setWait(this.wait.value));
  #stopFollowing: (() => void) | undefined;

  /** `onEnd` hears when the campaign takes no more counts: at its last moment, and at each tap after that. */
  constructor(onEnd: () => void) {
    super(undefined);
    this.#onEnd = onEnd;
  }

  show({ campaign, lock }: OpenedCampaign): void {
    if (this.closed) return;
    this.#leave();
    this.counted.value = campaign.userCount;
    this.#setWait(undefined);
    if (lock) this.#setLock(lock);
    this.emit(campaign);
    const stopFollowing = followTotals(campaign.id, (totals) => this.#take(totals));
    const stopListening = campaignNews.subscribe(() => this.#hearNews());
    this.#stopFollowing = () => {
      stopFollowing();
      stopListening();
    };
    this.#watchEnd();
  }

  /** Tells whether the tap has counted. */
  tap(): boolean {
    const campaign = this.state;
    if (!campaign || this.#hasEnded(campaign) || this.#isWaiting) return false;
    this.#add(campaign, 1);
    const from = Date.now();
    const { waitPerDhikr } = campaign;
    if (waitPerDhikr > 0) this.#setWait({ from, until: from + waitPerDhikr + ringMargin, isLock: false });
    return true;
  }

  /** Adds what the user has said elsewhere. The campaign then rests for as long as that took. */
  async addOffline(count: number): Promise<void> {
    const campaign = this.state;
    if (!campaign || this.#hasEnded(campaign)) return;
    const lockedAt = Date.now();
    const unlockAt = lockedAt + count * campaign.waitPerDhikr;
    if (unlockAt > lockedAt) {
      const lock = { lockedAt, unlockAt };
      await saveOfflineLock(campaign.id, lock);
      this.#setLock(lock);
    }
    this.#add(campaign, count);
  }

  override close(): void {
    this.#leave();
    this.#waitTimer.stop();
    super.close();
  }

  get #isWaiting(): boolean {
    return this.wait.value !== undefined && isUnderWay(this.wait.value);
  }

  #add({ id }: CampaignDetails, count: number): void {
    this.counted.value += count;
    addCounts(id, count);
    this.#recount();
  }

  #recount(): void {
    const counts = this.state && findUnsentCounts(this.state.id);
    if (counts) this.counted.value = totalOf(counts);
  }

  #hearNews(): void {
    const news = campaignNews.value;
    if (!news || news.id !== this.state?.id) return;
    if (news.campaign) {
      const { endsBy, endDate, targetCount: target, ...totals } = news.campaign;
      const knownEnd = endMoment(this.state);
      this.emit({ ...this.state, endsBy, endDate });
      this.#take({ ...totals, target });
      if (endMoment(this.state) !== knownEnd) this.#watchEnd();
      this.#recount();
    } else {
      this.#stop();
      this.emit(undefined);
      this.#onEnd();
    }
  }

  #hasEnded(campaign: CampaignDetails): boolean {
    const hasEnded = isCampaignFinished(campaign);
    if (hasEnded) this.#onEnd();
    return hasEnded;
  }

  #take({ totalCount = 0, attendedUsers, level, target }: LiveTotals): void {
    const campaign = this.state!;
    this.emit({
      ...campaign,
      // Of messages that overtake each other, the highest total is the newest.
      totalCount: Math.max(totalCount, campaign.totalCount),
      attendedUsers: attendedUsers ?? campaign.attendedUsers,
      level: level ?? campaign.level,
      targetCount: target ?? campaign.targetCount,
    });
  }

  #setLock({ lockedAt, unlockAt }: OfflineLock): void {
    const wait = { from: lockedAt, until: unlockAt, isLock: true };
    if (isUnderWay(wait)) this.#setWait(wait);
  }

  #setWait(wait: CountingWait | undefined): void {
    this.wait.value = wait && isUnderWay(wait) ? wait : undefined;
    if (this.wait.value) this.#waitTimer.set([this.wait.value.until]);
    else this.#waitTimer.stop();
  }

  #watchEnd(): void {
    const end = this.state && endMoment(this.state);
    if (end === undefined) return;
    if (end <= Date.now()) this.#onEnd();
    else this.#endTimer.set([end]);
  }

  #stop(): void {
    this.#stopFollowing?.();
    this.#endTimer.stop();
  }

  #leave(): void {
    this.#stop();
    if (this.state) void sendCounts(this.state.id);
  }
}
