import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerItem } from "../../../core/api/read_answer";
import { doOnce } from "../../../core/api/unanswered";
import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { type CompletionPage, readCompletionPage } from "./completion_page";

/** What became of a page, as the service counts it. */
const pageOutcomes = { withdrawn: 0, read: 1, timeOver: 3 } as const;
export type PageOutcome = keyof typeof pageOutcomes;

const address = (action: string): string =>
  buildApiUrl(`concludeQuran/concludeQuranPageApi/${action}/`, { lang: true });

async function ask(action: string, signal?: AbortSignal): Promise<JsonRecord> {
  const { json } = await serviceRegistry.get(ApiClient).getApiRequest(address(action), { signal });
  return readAnswerItem(json, (data) => data);
}

export const fetchCompletionPage = async (signal: AbortSignal): Promise<CompletionPage> =>
  readCompletionPage(await ask("getQuranPage", signal));

/** It is sent to its end, also when the screen closes meanwhile. */
export async function reportPage({ completionId, id }: CompletionPage, outcome: PageOutcome): Promise<void> {
  const body = { concludeQuran_id: completionId ?? -1, page_id: id, status: pageOutcomes[outcome] };
  await doOnce(`completion page ${id}`, () =>
    serviceRegistry.get(ApiClient).postApiRequest(address("addConcludeQuranPage"), body),
  );
}

export interface ReportedPage {
  readonly number: number;
  readonly suraName: string;
}

/** What the user has done for the completions. */
export interface CompletionSummary {
  readonly total: number;
  readonly read: number;
  readonly withdrawn: number;
  readonly readPages: readonly ReportedPage[];
  readonly withdrawnPages: readonly ReportedPage[];
  readonly startDate: string | undefined;
}

export async function fetchCompletionUserReport(signal: AbortSignal): Promise<CompletionSummary> {
  const data = await ask("getUserReport", signal);
  const pages = (key: string) =>
    data.records(key, (page) => page.integer("page_id__number") ?? page.integer("page_id"));
  const [read, withdrawn] = [pages("donePages"), pages("quitPages")];
  const suras = await findSurasOfPages([...read, ...withdrawn]).catch((error) => {
    handleGlobalException(error);
    return new Map<number, string>();
  });
  const named = (list: typeof read) => list.map((number) => ({ number, suraName: suras.get(number) ?? "" }));
  return {
    total: data.integer("all") ?? 0,
    read: data.integer("done") ?? 0,
    withdrawn: data.integer("quit") ?? 0,
    readPages: named(read),
    withdrawnPages: named(withdrawn),
    startDate: data.text("dateObj"),
  };
}

/** The name of the sura with which each page begins. */
async function findSurasOfPages(pages: readonly number[]): Promise<Map<number, string>> {
  if (pages.length === 0) return new Map();
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const rows = await database.query<{ page: number; name: string }>(
    `SELECT page_id AS page, sore.name, min(verse.id) FROM verse JOIN sore ON sore.id = sore_id
     WHERE weight > 0 AND page_id IN (SELECT value FROM json_each(?)) GROUP BY page_id`,
    [JSON.stringify(pages)],
  );
  return new Map(rows.map(({ page, name }) => [page, name]));
}

/** What all have done together. */
export interface CompletionTotals {
  readonly completions: number;
  readonly remainingPages: number;
  readonly participants: number;
  readonly startDate: string | undefined;
}

export async function fetchCompletionGeneralReport(signal: AbortSignal): Promise<CompletionTotals> {
  const data = await ask("getGeneralReport", signal);
  // Some of them come as texts.
  const count = (key: string) => data.integer(key) ?? (Number(data.text(key)) || 0);
  return {
    completions: count("countConcludeQuran"),
    remainingPages: count("remainingPages"),
    participants: count("countUser"),
    startDate: data.text("dateObj"),
  };
}
