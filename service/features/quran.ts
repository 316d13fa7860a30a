import type { Context } from "hono";
import { Refusal } from "../refusal";
import { readQuranPages } from "../samples/quran_pages";
import type { StandIn } from "../stand_in";

const reciters = ["قاری نمونه ۱", "قاری نمونه ۲"];

/** A page of the Quran with its recitations. Every seventh page has none. */
export function describeQuranPage(service: StandIn, context: Context, id: number) {
  const page = readQuranPages().find((page) => page.id === id);
  if (!page) throw new Refusal(404, "این صفحه پیدا نشد.");
  const pageReader = reciters.map((name, place) => ({
    id: id * reciters.length + place,
    voice: service.addressOf(context, `sounds/3/quran-${place + 1}-page-${page.number}.mp3`),
    reader: { id: place + 1, name },
  }));
  return { ...page, pageReader: page.number % 7 === 0 ? [] : pageReader };
}

export function addQuranRoutes(service: StandIn): void {
  service.get("quran/pageApi/showQuranPage", (context) =>
    describeQuranPage(service, context, Number(context.req.query("id"))),
  );
}
