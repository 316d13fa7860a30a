import { meta } from "quran-meta/hafs";
import { Refusal } from "../refusal";
import { quranPageId } from "../samples/quran_pages";
import type { StandIn } from "../stand_in";
import { describeQuranPage } from "./quran";

const minutesToRead = 90;
const statuses = { withdrawn: 0, read: 1, timeOver: 3 };

interface Participant {
  page?: { readonly number: number; readonly until: number };
  asked: number;
  readonly read: number[];
  readonly withdrawn: number[];
}

/** The Quran, read together: each participant gets a page and reports it back. */
export function addQuranCompletionRoutes(service: StandIn): void {
  const participants = new Map<string, Participant>();
  let nextPage = 590;
  let readings = 12;
  const participant = (context: Parameters<StandIn["requireAccount"]>[0]): Participant => {
    const { key } = service.requireAccount(context);
    const known = participants.get(key) ?? { asked: 0, read: [], withdrawn: [] };
    participants.set(key, known);
    return known;
  };
  const name = (action: string) => `concludeQuran/concludeQuranPageApi/${action}`;

  service.get(name("getQuranPage"), (context) => {
    const user = participant(context);
    if (!user.page || user.page.until < Date.now()) {
      user.page = { number: nextPage, until: Date.now() + minutesToRead * 60_000 };
      user.asked += 1;
      nextPage += 1;
      if (nextPage > meta.numPages) {
        nextPage = 1;
        readings += 1;
      }
    }
    const left = Math.round((user.page.until - Date.now()) / 1000);
    const remaimgTime = `${Math.floor(left / 60)}:${String(left % 60).padStart(2, "0")}`;
    return {
      ...describeQuranPage(service, context, quranPageId(user.page.number)),
      concludeQuran_id: readings,
      remaimgTime,
    };
  });
  service.post(name("addConcludeQuranPage"), async (context) => {
    const user = participant(context);
    const { page_id, status } = await context.req.json<{ page_id: number; status: number }>();
    const number = user.page?.number;
    if (!number || quranPageId(number) !== page_id) {
      throw new Refusal(400, "این صفحه دیگر در اختیار شما نیست.");
    }
    user.page = undefined;
    if (status === statuses.read) user.read.push(number);
    if (status === statuses.withdrawn) user.withdrawn.push(number);
  });
  service.get(name("getUserReport"), (context) => {
    const { asked, read, withdrawn } = participant(context);
    const list = (pages: number[]) =>
      pages.map((number) => ({ page_id: quranPageId(number), page_id__number: number }));
    return {
      all: asked,
      done: read.length,
      quit: withdrawn.length,
      donePages: list(read),
      quitPages: list(withdrawn),
      dateObj: "1405/01/01",
    };
  });
  service.get(name("getGeneralReport"), (context) => {
    service.requireAccount(context);
    return {
      countConcludeQuran: readings,
      remainingPages: String(meta.numPages - nextPage + 1),
      countUser: 40 + participants.size,
      dateObj: "1405/01/01",
    };
  });
}
