import { occasions } from "../../data/occasions";
import { officialMonths } from "../../data/official_months";
import { readQuran } from "../../data/quran_text";
import { linesOfSura } from "../samples/suras";
import type { StandIn } from "../stand_in";

/** The answers that feed the phone's calendar. */
export function addCalendarRoutes(service: StandIn): void {
  service.get("event/eventApi/getEvents", () => [
    ...occasions.Shamsi.map((occasion, place) => ({
      ...describe(occasion, 1000 + place),
      dateType: 1,
      day: { shamsiDay: String(occasion[1]), shamsiMonth: String(occasion[0]) },
    })),
    ...occasions.Gregorian.map((occasion, place) => ({
      ...describe(occasion, 2000 + place),
      dateType: 0,
      day: { miladyDay: String(occasion[1]), miladyMonth: String(occasion[0]) },
    })),
  ]);
  service.get("event/ghamariEventApi/getGhamariEvents", () =>
    occasions.Hijri.map((occasion, place) => ({
      ...describe(occasion, 3000 + place),
      month: occasion[0],
      day: occasion[1],
    })),
  );
  service.get("date/ghamariYearApi/getGhamriYears", () => officialMonths);
  service.get("activity/activityApi/getActivities", (context) =>
    acts.map(({ file, ...rest }) => ({ ...rest, file: file && service.addressOf(context, file) })),
  );
  service.get("content/contentApi/getNarrations", () =>
    shortSuras.map((sura) => ({
      description: writeSura(sura),
      enDescription: null,
      arDescription: null,
      urDescription: null,
    })),
  );
}

const describe = ([, , name, kind]: (typeof occasions)["Shamsi"][number], id: number) => ({
  id,
  name,
  enName: null,
  arName: null,
  urName: null,
  isHoliday: kind === "holiday",
  isCouples: kind === "couples",
});

const act = (title: string, when: Readonly<Record<string, number>>, file: string | null = null) => ({
  title,
  pray_id: null,
  weekDay: null,
  week: null,
  ghamariMonth: null,
  ghamariDay: null,
  special: null,
  file,
  description: null,
  ...when,
});

/** Widely known, and named only. Weekdays count from Sunday, 1, to Saturday, 7. */
const acts = [
  ...[
    [3, 17],
    [7, 27],
    [11, 25],
    [12, 18],
  ].map(([ghamariMonth, ghamariDay]) =>
    act("روزه", { ghamariMonth: ghamariMonth!, ghamariDay: ghamariDay! }),
  ),
  act("زیارت عاشورا", { ghamariMonth: 1, ghamariDay: 10 }),
  act("زیارت اربعین", { ghamariMonth: 2, ghamariDay: 20 }),
  act("احیای شب نیمه شعبان", { ghamariMonth: 8, ghamariDay: 14, special: 1 }),
  act("دعای کمیل", { weekDay: 5 }),
  act("غسل جمعه", { weekDay: 6 }),
  act("خواندن سوره جمعه", { weekDay: 6, pray_id: 62 }, "sounds/60/jumua.mp3"),
];

const shortSuras = [103, 108, 110, 112];

const writeSura = (id: number): string => `${linesOfSura(id).join(" ")} (${readQuran()[id - 1]!.name})`;
