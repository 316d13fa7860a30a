import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { LoadState } from "../../../core/state/load_state";
import { RequestHolder } from "../../../core/state/request_holder";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { quranMarks } from "../marks/quran_marks";
import type { CompletionPage } from "./completion_page";
import { fetchCompletionPage, type PageOutcome, reportPage } from "./completion_repository";

interface CompletionState {
  readonly report: LoadState<void>;
}

/** The page that the user reads for all. Each page is reported once. */
export class CompletionHolder extends StateHolder<CompletionState> {
  readonly page = new RequestHolder((signal) => {
    quranMarks().load().catch(handleGlobalException);
    return fetchCompletionPage(signal);
  });
  #report: Promise<boolean> | undefined;
  #isTimeOver = false;

  constructor() {
    super({ report: { status: "initial" } });
  }

  get isTimeOver(): boolean {
    return this.#isTimeOver;
  }

  /** True when the service has taken it. */
  async report(outcome: "read" | "withdrawn"): Promise<boolean> {
    const page = this.page.state;
    if (page.status !== "success" || this.#report || this.#isTimeOver) return false;
    this.#report = this.#send(page.data, outcome);
    const isSent = await this.#report;
    this.#report = undefined;
    return isSent;
  }

  /** A report that is under way decides; only when it fails does the page go back as not read in time. */
  async reportTimeOver(page: CompletionPage): Promise<void> {
    this.#isTimeOver = true;
    if (!(await this.#report)) await reportPage(page, "timeOver").catch(() => {});
  }

  async #send(page: CompletionPage, outcome: PageOutcome): Promise<boolean> {
    const end = await runRequest(
      () => reportPage(page, outcome),
      (report) => this.emit({ report }),
    );
    return end.status === "success";
  }

  override close(): void {
    this.page.close();
    super.close();
  }
}
