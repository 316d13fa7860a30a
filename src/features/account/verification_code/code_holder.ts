import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { keepLatinDigitsOnly } from "../../../l10n/digits";
import { text } from "../../../l10n/texts";
import { receiveSmsCode } from "../../../platform/sms_codes/receive_sms_code";

export const codeLength = 5;
/** In milliseconds, from one code to the next. */
const pause = 120_000;

interface CodeState {
  /** What is typed of the code, in Latin digits. */
  readonly code: string;
  /** Why the code was not sent. */
  readonly error?: string;
  readonly verification: LoadState<void>;
  /** Whether another code may be asked for. */
  readonly mayResend: boolean;
  readonly resend: LoadState<void>;
}

interface CodeRequests {
  /** The signal ends with the screen. */
  verifyCode(code: string, signal: AbortSignal): Promise<void>;
  resendCode(): Promise<void>;
}

/** A code that was sent to the user, who types it in or asks for another one. */
export class CodeHolder extends StateHolder<CodeState> {
  readonly #requests: CodeRequests;
  #sentAt: number;

  constructor(requests: CodeRequests, sentAt = Date.now()) {
    const initial = { status: "initial" } as const;
    super({ code: "", verification: initial, mayResend: false, resend: initial });
    this.#requests = requests;
    this.#sentAt = sentAt;
  }

  /** Until another code may be asked for. The phone's clock may have been put back since the last one. */
  get secondsLeft(): number {
    return Math.min(pause, this.#sentAt + pause - Date.now()) / 1000;
  }

  /** Takes the codes that come by text message. Gives true once one was right. */
  async awaitSmsCode(): Promise<boolean> {
    for (;;) {
      const code = await receiveSmsCode(this.closeSignal);
      if (code === undefined) return false;
      // One that comes after the pause is no longer good.
      if (!this.state.mayResend && (await this.changeCode(code))) return true;
    }
  }

  /** The last digit sends the code. Gives whether it was right. */
  async changeCode(typed: string): Promise<boolean> {
    const code = keepLatinDigitsOnly(typed).slice(0, codeLength);
    if (this.state.verification.status === "loading" || code === this.state.code) return false;
    this.emit({ ...this.state, code, error: this.state.error && findError(code) });
    return code.length === codeLength && this.submitCode();
  }

  /** Gives whether the code was right. */
  async submitCode(): Promise<boolean> {
    const { code, verification } = this.state;
    if (verification.status === "loading" || verification.status === "success") return false;
    const error = findError(code);
    this.emit({ ...this.state, error });
    if (error) return false;
    const { status } = await runRequest(
      () => this.#requests.verifyCode(code, this.closeSignal),
      (step) => this.#showVerification(step),
    );
    return status === "success";
  }

  /** The pause after the last code is over. */
  allowResend(): void {
    this.emit({ ...this.state, mayResend: true });
  }

  /** Gives whether another code is on its way. */
  async resendCode(): Promise<boolean> {
    if (this.state.resend.status === "loading") return false;
    const { status } = await runRequest(
      async () => {
        await this.#requests.resendCode();
        this.#sentAt = Date.now();
      },
      (resend) => this.emit({ ...this.state, resend, mayResend: resend.status !== "success" }),
    );
    return status === "success";
  }

  /** A code that the service refused goes; one that did not reach it stays for another try. */
  #showVerification(verification: LoadState<void>): void {
    const isRefused = verification.status === "error" && (verification.statusCode ?? 500) < 500;
    this.emit({ ...this.state, verification, code: isRefused ? "" : this.state.code });
  }
}

function findError(code: string): string | undefined {
  if (code.length === codeLength) return undefined;
  return text(code === "" ? "error_empty_code" : "error_invalid_code");
}
