import { ApiError } from "../../../core/api/api_error";
import { buildApiUrl } from "../../../core/api/api_url";
import { httpGetWithTimeout } from "../../../core/api/plain_requests";
import { assetDatabases } from "../../../core/database/asset_databases";
import { replaceRows } from "../../../core/database/insert_rows";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { lunationOfMonth } from "../../../dates/lunar_calendar";
import { setOfficialHijriMonths } from "../../../dates/official_hijri_calendar";
import type { OfficialHijriMonth } from "../../../dates/official_hijri_month";
import {
  officialHijriMonthsFromRows,
  officialHijriMonthToRow,
} from "../../../dates/official_hijri_month_row";
import { parseOfficialHijriMonths } from "../../../dates/parse_official_hijri_months";
import { tellCalendarChange } from "./calendar_changes";

let running: Promise<void> | undefined;

/**
 * Makes the lunar calendar follow the months that the service has announced: those on the phone at once, newer ones
 * as soon as they have come. All who ask meanwhile share one run. It fails when the service can't tell.
 */
export function ensureOfficialHijriMonths(tries = 5): Promise<void> {
  running ??= bringMonths(tries).finally(() => {
    running = undefined;
  });
  return running;
}

/**
 * The hour in which the service has answered last. It announces months ahead, and moves their first and last days when
 * the moon is seen: in the evening before, or as late as on the first morning. So each hour asks anew.
 */
let answeredIn = 0;

async function bringMonths(tries: number): Promise<void> {
  const stored = await loadOfficialHijriMonths();
  follow(stored);
  const thisHour = new Date().setMinutes(0, 0, 0);
  if (answeredIn === thisHour) return;
  const announced = await askForMonths(tries);
  answeredIn = thisHour;
  if (announced.length === 0) return;
  const months = [...announced, ...monthsAfter(announced, stored)];
  await storeOfficialHijriMonths(months);
  follow(months);
}

const byTime = (a: OfficialHijriMonth, b: OfficialHijriMonth) => lunationOf(a) - lunationOf(b);
const lunationOf = ({ year, month }: OfficialHijriMonth) => lunationOfMonth(year, month);

/**
 * The service may name no more than the next months. Those of the official calendar, which the app brings along, go on
 * from there, unless the last one has been moved so far that a month between would have a wrong length.
 */
function monthsAfter(
  announced: readonly OfficialHijriMonth[],
  stored: readonly OfficialHijriMonth[],
): OfficialHijriMonth[] {
  const last = [...announced].sort(byTime).at(-1)!;
  const later = stored.filter((month) => byTime(last, month) < 0).sort(byTime);
  const [next] = later;
  if (!next) return [];
  const months = byTime(next, last);
  const days = next.lastDay - last.lastDay;
  return days >= 29 * months && days <= 30 * months ? later : [];
}

let followed = "";

function follow(months: readonly OfficialHijriMonth[]): void {
  const key = JSON.stringify(months);
  if (key === followed || (months.length === 0 && followed === "")) return;
  followed = key;
  setOfficialHijriMonths(months);
  tellCalendarChange();
}

async function askForMonths(tries: number): Promise<OfficialHijriMonth[]> {
  const url = buildApiUrl("date/ghamariYearApi/getGhamriYears/", { lang: true });
  for (let tried = 0; tried < tries; tried += 1) {
    const { status, json } = await httpGetWithTimeout(url);
    if (status > 299) continue;
    const years = json.record("data").value;
    if (typeof years !== "object" || years === null) throw new Error("The answer has no lunar months");
    return parseOfficialHijriMonths(years);
  }
  throw new ApiError("connectionError");
}

async function loadOfficialHijriMonths(): Promise<OfficialHijriMonth[]> {
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  return officialHijriMonthsFromRows(await database.query("SELECT * FROM hijriDates"));
}

async function storeOfficialHijriMonths(months: readonly OfficialHijriMonth[]): Promise<void> {
  const rows = months.map(officialHijriMonthToRow);
  const columns = ["year", "month", "countDays", "from", "to"] as const;
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  await database.transaction(
    replaceRows(
      "hijriDates",
      columns,
      rows.map((row) => columns.map((column) => row[column])),
    ),
  );
}
