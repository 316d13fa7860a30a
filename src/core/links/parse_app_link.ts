import { initCalendarDate } from "../../dates/calendar_date";
import { isValidDatePartsInCalendar } from "../../dates/valid_calendar_date";
import { parseUrl } from "../../platform/links/parse_url";
import { buildSettings } from "../build_settings";
import type { ScreenTaking, ScreenTarget } from "../navigation/navigator";

/** What the payment page hands back. It is only shown: what was paid, the server alone knows. */
export interface PaymentReturn {
  readonly kind: "donation" | "course";
  readonly succeeded: boolean;
  /** Of a payment that succeeded. */
  readonly trackingCode?: string;
}

type AppLink =
  | { readonly kind: "screens"; readonly targets: readonly ScreenTarget[] }
  | { readonly kind: "payment"; readonly payment: PaymentReturn };

/** Screens whose link is a name and a number. The number stands anywhere after the name, as links are shared. */
const numberedScreens: ReadonlyArray<readonly [name: string, screen: ScreenTaking<{ id: number }>]> = [
  ["prayer", "prayer_details"],
  ["mafatih", "mafatih_details"],
  ["sahifeh", "sahifeh_details"],
  ["nahjolbalaghe", "nahjolbalaghe_details"],
  ["sahifeh_kamel", "sahifeh_kamel_detail"],
  ["sahifehKamel", "sahifeh_kamel_detail"],
  ["private-campaign", "PrivateCampaignScreen"],
  ["idea", "IdeaDetailsScreen"],
  ["doubts", "DoubtDetailsScreen"],
  ["course", "CourseDetailsScreen"],
  ["content", "content_details"],
  ["BookDetailScreen", "BookDetailScreen"],
];

const namedScreens = new Map<string, ScreenTaking>([
  ["/page", "MainPage"],
  ["abstinences", "AbstinencesPage"],
  ["JoinPublicAbstinences", "AbstinencesPage"],
  ["aboutUs", "AboutUsScreen"],
  ["competitions", "CompetitionsPage"],
  ["charity", "CharityScreen"],
]);

/** What the acts of a day go by. Links count them in this order. */
export const religiousPracticeTypes = ["daily", "weekly", "monthly", "special"] as const;
export type ReligiousPracticeType = (typeof religiousPracticeTypes)[number];
const paymentKinds = new Map<string, PaymentReturn["kind"]>([
  ["185", "donation"],
  ["186", "course"],
]);
/** Older browsers, such as Chromium before 130, find no host in an address of this kind. */
const paymentReturn = "velmor-application://application/payment?";

/** Reads a link of one of the app's sites or the return of the payment page; any other address gives nothing. */
export function parseAppLink(
  address: string,
  sites: readonly string[] = [buildSettings.webSiteOrigin, buildSettings.apiOrigin, location.origin],
): AppLink | undefined {
  const url = parseUrl(address);
  if (!url) return undefined;
  if (url.href.startsWith(paymentReturn)) return parsePaymentReturn(url);
  if (!sites.includes(url.origin) || !url.pathname.startsWith("/application/")) return undefined;
  const targets = parseLinkPath(url.pathname.slice("/application/".length));
  return targets.length > 0 ? { kind: "screens", targets } : undefined;
}

/** The screens that a link's path names, in the order in which they open. */
export function parseLinkPath(path: string): ScreenTarget[] {
  const targets: ScreenTarget[] = [];
  for (const [name, screen] of numberedScreens) {
    const id = Number(path.match(new RegExp(`${name}/(\\d+)`))?.[1]);
    if (Number.isSafeInteger(id)) targets.push({ screen, values: { id } });
  }
  const practice = path.match(/religious-practice\/([0-3])\/(\d+)-(\d+)-(\d+)$/);
  if (practice) {
    const [place = 0, year = 0, month = 0, day = 0] = practice.slice(1).map(Number);
    if (isValidDatePartsInCalendar("Shamsi", year, month, day)) {
      const values = {
        type: religiousPracticeTypes[place],
        date: initCalendarDate("Shamsi", year, month, day),
      };
      targets.push({ screen: "ReligiousPracticeScreen", values });
    }
  }
  if (/competition\/\d+\/\d+$/.test(path)) targets.push({ screen: "CompetitionsPage" });
  const named = namedScreens.get(path);
  if (named) targets.push({ screen: named });
  return targets;
}

/**
 * What is shown as a code, such as a UUID. Anyone can make such a link: it must not say anything else, so no words between
 * dashes.
 */
const trackingCodes = /^([\da-z]{1,64}|[\da-f-]{1,64})$/i;

function parsePaymentReturn({ searchParams }: URL): AppLink | undefined {
  const [outcome, kindCode, code] = (searchParams.get("data") ?? "").split(",");
  const kind = paymentKinds.get(kindCode ?? "");
  if (!kind || (outcome !== "true" && outcome !== "false")) return undefined;
  const succeeded = outcome === "true";
  // Whoever has paid gets a code that proves it.
  if (succeeded && !code) return undefined;
  const trackingCode = code && trackingCodes.test(code) ? code : undefined;
  return { kind: "payment", payment: { kind, succeeded, trackingCode } };
}
