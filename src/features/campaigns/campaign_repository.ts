import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl } from "../../core/api/api_url";
import type { JsonRecord } from "../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../core/api/read_answer";
import { warnOfDouble } from "../../core/api/unanswered";
import { serviceRegistry } from "../../core/registry/service_registry";
import {
  type CampaignDetails,
  type CampaignSummary,
  type OwnCampaign,
  type PublicThresholds,
  readCampaignDetails,
  readCampaignSummary,
  readOwnCampaign,
  readPublicThresholds,
  readSpecialCampaign,
  type SpecialCampaign,
} from "./records/campaign";

export type CampaignOrder = "newer" | "mostFavorite";

export interface NewCampaign {
  readonly text: string;
  /** Gregorian, as yyyy-MM-dd. */
  readonly endDate: string;
  readonly endType: number;
  readonly targetCount: number;
  readonly notShare: boolean;
}

const campaigns = "campaign/campaignApi/";
const participations = "campaign/userCampaignApi/";

/** The requests of the campaigns. What is public can be read without an account. */
export class CampaignRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  async readCampaign(id: number, signal?: AbortSignal): Promise<CampaignDetails> {
    return readAnswerItem(await this.#get(`${campaigns}getCampaign/`, { id }, signal), readCampaignDetails);
  }

  async addCampaign(campaign: NewCampaign): Promise<CampaignSummary> {
    const url = buildApiUrl(`${campaigns}addCampaign/`, { lang: true });
    const { json } = await warnOfDouble("کمپین‌های خود", () => this.#client.postApiRequest(url, campaign));
    return readAnswerItem(json, readCampaignSummary);
  }

  /** The first page has no number, the next one is 1. */
  async readPublicCampaigns(page: number | undefined, order: CampaignOrder, signal?: AbortSignal) {
    const query = { page, sortByDate: order === "newer" };
    return readAnswerList<CampaignSummary>(
      await this.#get(`${campaigns}getPublicCampaigns/`, query, signal),
      readCampaignSummary,
    );
  }

  async readSpecialCampaigns(signal?: AbortSignal): Promise<SpecialCampaign[]> {
    return readAnswerList(
      await this.#get(`${campaigns}getSpecialCampaigns/`, {}, signal),
      readSpecialCampaign,
    );
  }

  /** A page begins after the item with the last id. */
  async readOwnCampaigns(lastId: number | undefined, signal?: AbortSignal): Promise<OwnCampaign[]> {
    return readAnswerList(
      await this.#get(`${campaigns}getMyCampaigns/`, { lastId }, signal),
      readOwnCampaign,
    );
  }

  async readParticipations(lastId: number | undefined, signal?: AbortSignal): Promise<CampaignSummary[]> {
    const path = `${participations}getUserParticipations`;
    return readAnswerList(await this.#get(path, { lastId }, signal), readCampaignSummary);
  }

  async deleteOwnCampaigns(ids: readonly number[]): Promise<void> {
    await this.#client.deleteApiRequest(buildApiUrl(`${campaigns}deleteMyCampaign/`, { lang: true }), {
      ids,
    });
  }

  async leaveCampaigns(ids: readonly number[]): Promise<void> {
    const url = buildApiUrl(`${participations}deactiveUserCampaign/`, { lang: true });
    await this.#client.deleteApiRequest(url, { ids });
  }

  /** Tells what the user has counted in all. It outlives the page. */
  async sendCount(participationId: number, count: number): Promise<void> {
    const url = buildApiUrl(`${participations}addCampaignCount/`, { lang: true });
    await this.#client.putApiRequest(
      url,
      { id: participationId, count },
      { keepalive: true, timeout: 20_000 },
    );
  }

  async readPublicThresholds(signal?: AbortSignal): Promise<PublicThresholds> {
    const path = "campaign/publicThresholdAdminApi/getPublicThresholds/";
    const [thresholds] = readAnswerList(await this.#get(path, {}, signal), readPublicThresholds);
    if (!thresholds) throw new Error("The answer has no thresholds");
    return thresholds;
  }

  /** Where the live totals come from. */
  async readBroker(): Promise<JsonRecord> {
    return (await this.#get(`${participations}mqttInfo/`, {})).record("data");
  }

  async #get(
    path: string,
    query: Record<string, number | boolean | undefined>,
    signal?: AbortSignal,
  ): Promise<JsonRecord> {
    return (await this.#client.getApiRequest(buildApiUrl(path, { lang: true }), { query, signal })).json;
  }
}
