import type { Context } from "hono";
import { dhikrOfTheDay } from "../../src/features/calendar/dhikr_of_the_day";
import type { Account } from "../accounts";
import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";
import { writeMoment } from "../write_moment";

const dayTime = 86_400_000;
const pageSize = 10;
const thresholds = { count: 1000, usersCount: 20 };

interface Campaign {
  readonly id: number;
  readonly text: string;
  readonly kind: "special" | "public" | "private";
  readonly owner?: Account;
  readonly endsAt: number;
  /** 0 by date, 1 by count. */
  readonly endType: number;
  readonly target: number;
  readonly isChosen: boolean;
  /** Seconds from one dhikr to the next. */
  readonly wait: number;
  /** What those have counted who are not users of this stand-in. */
  readonly others: { readonly count: number; readonly users: number };
  isDeleted: boolean;
}

interface Participation {
  readonly id: number;
  readonly account: Account;
  readonly campaign: Campaign;
  count: number;
  isActive: boolean;
}

/** Of a user's own campaign in the list of these: another number than the campaign's. */
const ownId = ({ id }: Campaign): number => 1000 + id;

/** The dhikr of each day of the week. */
const dhikrs = Array.from({ length: 7 }, (_, day) => dhikrOfTheDay(new Date(2024, 0, 1 + day)));
const salawat = dhikrs[4]!;

/** As long as a whole prayer, in lines. */
const dhikrOfTheWeek = dhikrs.join("\n");

export function addCampaignRoutes(service: StandIn): void {
  const campaigns: Campaign[] = [];
  const participations: Participation[] = [];
  const knownAccounts = new Set<Account>();

  const add = (text: string, kind: Campaign["kind"], values: Partial<Campaign> = {}): Campaign => {
    const campaign = {
      id: campaigns.length + 1,
      text,
      kind,
      endsAt: Date.now() + 60 * dayTime,
      endType: 1,
      target: 100_000,
      isChosen: false,
      wait: 0,
      others: { count: 0, users: 0 },
      isDeleted: false,
      ...values,
    };
    campaigns.push(campaign);
    return campaign;
  };
  add(salawat, "special", { others: { count: 41_250, users: 1380 } });
  add(dhikrOfTheWeek, "special", { endType: 0, others: { count: 68_400, users: 930 } });
  add(dhikrs[0]!, "special", { target: 10_000, wait: 2, others: { count: 2150, users: 84 } });
  for (let place = 0; place < 24; place++) {
    const target = 1000 * (1 + ((place * 7) % 12));
    const count = Math.floor((target * ((place * 37) % 90)) / 100);
    const users = 3 + ((place * 53) % 240);
    add(dhikrs[place % 7]!, "public", { target, isChosen: place % 6 === 4, others: { count, users } });
  }
  add(dhikrs[2]!, "public", { target: 1000, others: { count: 1000, users: 61 } });
  add(dhikrs[5]!, "public", {
    endType: 0,
    endsAt: Date.now() + 3 * dayTime,
    others: { count: 730, users: 45 },
  });
  // Near its end.
  add(salawat, "public", { target: 5000, others: { count: 4990, users: 212 } });

  const join = (account: Account, campaign: Campaign): Participation => {
    const known = participations.find((one) => one.account === account && one.campaign === campaign);
    if (known) return known;
    const id = participations.length + 1;
    const participation = { id, account, campaign, count: 0, isActive: false };
    participations.push(participation);
    return participation;
  };
  /** The signed-in user, who takes part in some from the start. */
  const requireAccount = (context: Context): Account => {
    const account = service.requireAccount(context);
    if (knownAccounts.has(account)) return account;
    knownAccounts.add(account);
    for (const place of [5, 12, 27]) {
      Object.assign(join(account, campaigns[place]!), { count: 14 + place, isActive: true });
    }
    return account;
  };
  const find = (id: unknown): Campaign => {
    const found = campaigns.find((one) => one.id === Number(id));
    if (!found || found.isDeleted) throw new Refusal(404, "این پویش پیدا نشد.");
    return found;
  };

  const countersOf = (campaign: Campaign) =>
    participations.filter((one) => one.campaign === campaign && one.count > 0);
  const numbersOf = (campaign: Campaign) => {
    const counters = countersOf(campaign);
    const totalCount = counters.reduce((total, { count }) => total + count, campaign.others.count);
    return {
      level: 1 + Math.min(5, Math.floor((6 * totalCount) / (campaign.target || 1000))),
      attendedUsers: campaign.others.users + counters.length,
      totalCount,
    };
  };
  const endDayOf = ({ endsAt }: Campaign) => ({ ...writeMoment(endsAt), jalali_time: "00:00:00" });
  const write = (campaign: Campaign, account?: Account) => ({
    id: campaign.id,
    text: campaign.text,
    endDateObj: endDayOf(campaign),
    targetCount: campaign.target,
    endType: campaign.endType,
    isChosen: campaign.isChosen,
    status: campaign.isDeleted ? 0 : 1,
    isParticipated: countersOf(campaign).some((one) => one.account === account),
    ...numbersOf(campaign),
  });
  const publish = (id: unknown, totals: object) => service.broker?.publish(`campaigns/${id}/`, totals);

  /** The page after the item with the last id. */
  const pageAfter = <Item extends { readonly id: number }>(context: Context, items: readonly Item[]) => {
    const last = items.findIndex(({ id }) => id === Number(context.req.query("lastId")));
    return items.slice(last + 1, last + 1 + pageSize);
  };

  service.get("campaign/campaignApi/getCampaign", (context) => {
    const account = requireAccount(context);
    const campaign = find(context.req.query("id"));
    const { id, count } = join(account, campaign);
    return {
      ...write(campaign, account),
      endDate: endDayOf(campaign).jalali_date,
      userCount: { id, count },
      offlineTimeRestriction: campaign.wait,
      offlineCountRestriction: 1000,
    };
  });
  service.get("campaign/campaignApi/getSpecialCampaigns", () =>
    campaigns
      .filter(({ kind }) => kind === "special")
      .map((one) => ({ id: one.id, text: one.text, level: numbersOf(one).level })),
  );
  service.get("campaign/campaignApi/getPublicCampaigns", (context) => {
    const account = context.req.header("authorization") ? requireAccount(context) : undefined;
    const found = campaigns.filter(({ kind }) => kind === "public").map((one) => write(one, account));
    found.reverse();
    if (context.req.query("sortByDate") === "false") found.sort((a, b) => b.attendedUsers - a.attendedUsers);
    const start = Number(context.req.query("page") ?? 0) * pageSize;
    return found.slice(start, start + pageSize);
  });
  service.get("campaign/campaignApi/getMyCampaigns", (context) => {
    const account = requireAccount(context);
    const own = campaigns.filter(({ owner, isDeleted }) => owner === account && !isDeleted).reverse();
    const items = own.map((one) => {
      const campaign = write(one, account);
      const countLeft = Math.max(0, thresholds.count - campaign.totalCount);
      const userLeft = Math.max(0, thresholds.usersCount - campaign.attendedUsers);
      return { id: ownId(one), isPassedThreshold: countLeft + userLeft === 0, countLeft, userLeft, campaign };
    });
    return pageAfter(context, items);
  });
  service.get("campaign/userCampaignApi/getUserParticipations", (context) => {
    const account = requireAccount(context);
    const joined = participations.filter((one) => one.account === account && one.isActive).reverse();
    return pageAfter(
      context,
      joined.map(({ campaign }) => write(campaign, account)),
    );
  });

  service.post("campaign/campaignApi/addCampaign", async (context) => {
    const owner = requireAccount(context);
    const { text, endDate, endType, targetCount } = await context.req.json();
    const endsAt = Date.parse(`${endDate}T00:00:00+03:30`);
    if (!String(text ?? "").trim() || !(endsAt > Date.now()) || !(targetCount > 0)) {
      throw new Refusal(422, "ذکر، تعداد هدف و تاریخ پایان را وارد کنید.");
    }
    return write(add(String(text), "private", { owner, endsAt, endType, target: targetCount }), owner);
  });
  service.delete("campaign/campaignApi/deleteMyCampaign", async (context) => {
    const account = requireAccount(context);
    const { ids } = await context.req.json<{ ids: readonly number[] }>();
    for (const one of campaigns) if (one.owner === account && ids.includes(ownId(one))) one.isDeleted = true;
  });
  service.delete("campaign/userCampaignApi/deactiveUserCampaign", async (context) => {
    const account = requireAccount(context);
    const { ids } = await context.req.json<{ ids: readonly number[] }>();
    for (const one of participations) {
      if (one.account === account && ids.includes(one.campaign.id)) one.isActive = false;
    }
  });
  service.put("campaign/userCampaignApi/addCampaignCount", async (context) => {
    const account = requireAccount(context);
    const { id, count } = await context.req.json();
    const found = participations.find((one) => one.account === account && one.id === id);
    if (!found || !Number.isSafeInteger(count) || count < 0) throw new Refusal(422, "شمارش ثبت نشد.");
    Object.assign(found, { count, isActive: true });
    publish(found.campaign.id, { ...numbersOf(found.campaign), target: found.campaign.target });
  });
  service.get("campaign/publicThresholdAdminApi/getPublicThresholds", () => [thresholds]);

  service.get("campaign/userCampaignApi/mqttInfo", (context) => {
    requireAccount(context);
    const { hostname, port } = new URL(context.req.url);
    const { username, password } = service.broker ?? {};
    return { username, password, host: hostname, port };
  });
  service.post("stand-in/campaigns/:id", async (context) => {
    publish(context.req.param("id"), await context.req.json());
  });
}
