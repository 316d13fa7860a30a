import type { JsonRecord } from "../../../core/api/json_record";
import { readServerQuranPage, type ServerQuranPage } from "../server_page/server_quran_page";

/** A page of the Quran that the user has been given to read for the common completion. */
export interface CompletionPage extends ServerQuranPage {
  readonly completionId: number | undefined;
  /** Seconds left to read it, where the service sets a limit. */
  readonly secondsLeft: number | undefined;
}

export const readCompletionPage = (json: JsonRecord): CompletionPage => ({
  ...readServerQuranPage(json),
  completionId: json.integer("concludeQuran_id"),
  secondsLeft: readSeconds(json.text("remaimgTime")),
});

/** "90:00" are ninety minutes. */
function readSeconds(time: string | undefined): number | undefined {
  const [, minutes, seconds] = /^\s*(\d+):(?:\d+:)?(\d+)\s*$/.exec(time ?? "") ?? [];
  return minutes === undefined ? undefined : Number(minutes) * 60 + Number(seconds);
}

/** 90:00, 1:05, 00:45 */
export function formatTimeLeft(seconds: number): string {
  const minutes = Math.floor(seconds / 60);
  return `${minutes || "00"}:${String(seconds % 60).padStart(2, "0")}`;
}
