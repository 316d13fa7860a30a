import type { JsonRecord } from "../../../core/api/json_record";
import { type CalendarDate, convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { convertIranianDateToDateTime } from "../../../dates/calendar_date_time";
import { defaultCalendarForLanguage } from "../../../dates/calendar_system";
import { parseCalendarDateText } from "../../../dates/parse_calendar_date";
import { serverDateObjectFromJsonOrNull } from "../../../dates/server_date_object";

/** How a campaign ends, at the place of the service's number for it. */
export const endTypes = ["date", "count"] as const;

/** What all records of a campaign tell: a dhikr that many count together, up to a number or a day. */
interface Campaign {
  readonly id: number;
  readonly text: string;
  readonly endsBy: (typeof endTypes)[number];
  /** In the calendar of the app's language. */
  readonly endDate?: CalendarDate;
  /** 0 for none. */
  readonly targetCount: number;
  readonly totalCount: number;
  readonly attendedUsers: number;
  readonly level: number;
}

/** A campaign as its counter needs it. */
export interface CampaignDetails extends Campaign {
  /** What the user himself has counted. */
  readonly userCount: number;
  readonly participationId: number;
  /** Milliseconds from one dhikr to the next. */
  readonly waitPerDhikr: number;
  /** The largest number that may be added at once. */
  readonly offlineLimit?: number;
}

/** A campaign as the lists show it. */
export interface CampaignSummary extends Campaign {
  readonly isChosen: boolean;
  readonly isDeleted: boolean;
  readonly isParticipated: boolean;
}

/** A campaign that the user has made, and what it lacks to become public. */
export interface OwnCampaign {
  /** Of this item of the list; the campaign has its own. */
  readonly id: number;
  readonly campaign: CampaignSummary;
  readonly isPassedThreshold: boolean;
  readonly countLeft: number;
  readonly userLeft: number;
}

export interface SpecialCampaign {
  readonly id: number;
  readonly text: string;
}

/** What makes a private campaign public. */
export interface PublicThresholds {
  readonly count: number;
  readonly usersCount: number;
}

export function readCampaignDetails(json: JsonRecord): CampaignDetails | undefined {
  const participation = json.record("userCount");
  const participationId = participation.integer("id");
  const campaign = readCampaign(json, readEndDay(json.text("endDate")));
  if (!campaign || participationId === undefined || json.integer("totalCount") === undefined)
    return undefined;
  return {
    ...campaign,
    participationId,
    userCount: participation.integer("count") ?? 0,
    waitPerDhikr: Math.max(0, Math.trunc((json.real("offlineTimeRestriction") ?? 0) * 1000)),
    offlineLimit: json.integer("offlineCountRestriction"),
  };
}

export function readCampaignSummary(json: JsonRecord): CampaignSummary | undefined {
  const end = serverDateObjectFromJsonOrNull(json.record("endDateObj").value);
  const campaign = readCampaign(json, end?.calendarDate);
  return (
    campaign && {
      ...campaign,
      isChosen: json.flag("isChosen") ?? false,
      isDeleted: json.integer("status") === 0,
      isParticipated: json.flag("isParticipated") ?? true,
    }
  );
}

export function readOwnCampaign(json: JsonRecord): OwnCampaign | undefined {
  const id = json.integer("id");
  const campaign = readCampaignSummary(json.record("campaign"));
  if (id === undefined || !campaign) return undefined;
  return {
    id,
    campaign,
    isPassedThreshold: json.flag("isPassedThreshold") ?? false,
    countLeft: json.integer("countLeft") ?? 0,
    userLeft: json.integer("userLeft") ?? 0,
  };
}

export function readSpecialCampaign(json: JsonRecord): SpecialCampaign | undefined {
  const [id, text] = [json.integer("id"), json.text("text")];
  return id === undefined || text === undefined ? undefined : { id, text };
}

export function readPublicThresholds(json: JsonRecord): PublicThresholds | undefined {
  const [count, usersCount] = [json.integer("count"), json.integer("usersCount")];
  return count === undefined || usersCount === undefined ? undefined : { count, usersCount };
}

function readCampaign(json: JsonRecord, endDate: CalendarDate | undefined): Campaign | undefined {
  const [id, text] = [json.integer("id"), json.text("text")];
  const endsBy = endTypes[json.integer("endType") ?? -1];
  if (id === undefined || text === undefined || !endsBy) return undefined;
  return {
    id,
    text,
    endsBy,
    endDate,
    targetCount: json.integer("targetCount") ?? 0,
    totalCount: json.integer("totalCount") ?? 0,
    attendedUsers: json.integer("attendedUsers") ?? 0,
    level: json.integer("level") ?? 0,
  };
}

/** The service writes solar days; a year from 1500 on can only be a Gregorian one. */
function readEndDay(text: string | undefined): CalendarDate | undefined {
  if (text === undefined) return undefined;
  const system = Number.parseInt(text, 10) < 1500 ? "Shamsi" : "Gregorian";
  const day = parseCalendarDateText(system, text.slice(0, 10), "yyyy-MM-dd");
  return day ? convertDateToCalendarSystem(day, defaultCalendarForLanguage()) : undefined;
}

/** When a campaign that ends by date does so: as its last day begins in Iran. */
export const endMoment = ({ endsBy, endDate }: Campaign): number | undefined =>
  endsBy === "date" && endDate ? convertIranianDateToDateTime(endDate).getTime() : undefined;

/** Whether the lists show it as over. One without a target goes on. */
export function isCampaignEnded(campaign: Campaign): boolean {
  if (campaign.endsBy === "count") {
    return campaign.targetCount > 0 && campaign.totalCount >= campaign.targetCount;
  }
  return (endMoment(campaign) ?? Number.POSITIVE_INFINITY) <= Date.now();
}

/** Whether it takes no more counts. One that has passed its target goes on. */
export function isCampaignFinished(campaign: Campaign): boolean {
  if (campaign.endsBy === "date") return isCampaignEnded(campaign);
  return campaign.targetCount > 0 && campaign.totalCount === campaign.targetCount;
}

/** How far it is, from 0 on. */
export const campaignProgress = ({ totalCount, targetCount }: Campaign): number =>
  targetCount > 0 ? totalCount / targetCount : 0;
