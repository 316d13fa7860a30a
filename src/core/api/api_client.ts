import { isInternetDisconnected } from "../../platform/connectivity/connectivity";
import { type OutgoingRequest, sendRequest } from "../../platform/requests/send_request";
import { anySignal } from "../../platform/signals/any_signal";
import { buildSettings } from "../build_settings";
import { debugPrint } from "../logging/debug_print";
import { handleGlobalException } from "../logging/handle_global_exception";
import { type ApiAnswer, jsonMediaType, readApiAnswer } from "./api_answer";
import { ApiError, isPassingFailure, type RequestFailureKind } from "./api_error";
import { appendQueryParametersToUri, type QueryParameters } from "./api_url";
import { takeEarlyAnswer } from "./early_answers";
import { logHttpExchange } from "./log_http_exchange";
import { endsWithin, TimeLimit } from "./time_limit";

export interface ApiRequestOptions {
  readonly query?: QueryParameters;
  readonly headers?: Readonly<Record<string, string>>;
  /** Ends the request early, for example with the screen that wants the answer. */
  readonly signal?: AbortSignal;
  /** Milliseconds after which the answer must be complete: a minute by default. Files that go out begin it anew. */
  readonly timeout?: number;
  /** For an answer of any length: the time counts anew with each piece of it. */
  readonly mayBeLong?: boolean;
  /** Lets a small request outlive the page that sends it. */
  readonly keepalive?: boolean;
  /** For a GET that tells the service something and asks nothing: an empty answer is a good one. */
  readonly mayBeEmpty?: boolean;
  readonly log?: "all" | "errors" | "nothing";
  /** Goes out in place of the stored token, null for none at all. It is not renewed. */
  readonly bearerToken?: string | null;
}

/** What the client needs of the user's session. */
interface ApiSession {
  /** The Authorization header of the signed-in user. */
  readBearerToken(): string | undefined;
  /** Gets new tokens from the service and stores them. */
  renewTokens(client: ApiClient): Promise<void>;
  /** The number of the signed-in user. */
  findUser(): number | undefined;
}

/** So many milliseconds a request waits for new tokens, which may still come for the next one. */
const patienceForTokens = 10_000;

export type SendRequest = (url: string, request: OutgoingRequest) => Promise<Response>;

type FormValue = string | number | boolean | null | undefined;
type FormFields = Readonly<Record<string, FormValue | readonly FormValue[]>>;
type FormFiles = Readonly<Record<string, File | undefined>>;

/**
 * Requests to the service. One rule for failures: only a good answer comes back, and everything else is thrown
 * as an `ApiError`. Repositories let it pass; the state holder that shows the outcome catches it, together with
 * any fault of our own, and makes its failed state from `createRequestFailureFromException`.
 */
export class ApiClient {
  readonly #session: ApiSession;
  readonly #send: SendRequest;
  #renewal: Promise<void> | undefined;

  constructor(session: ApiSession, send: SendRequest = sendRequest) {
    this.#session = session;
    this.#send = send;
  }

  /** The same way to the service in the name of another session. */
  withSession(session: ApiSession): ApiClient {
    return new ApiClient(session, this.#send);
  }

  async getApiRequest(url: string, options?: ApiRequestOptions): Promise<ApiAnswer> {
    const answer = await this.#sendApiRequest("GET", url, undefined, options);
    // What was asked for got lost on its way: nothing at all is never "nothing there".
    const isLost = answer.json.value === "" && answer.status !== 204 && !options?.mayBeEmpty;
    if (isLost) throw new ApiError("connectionError");
    return answer;
  }

  postApiRequest(url: string, data?: object, options?: ApiRequestOptions): Promise<ApiAnswer> {
    return this.#sendApiRequest("POST", url, JSON.stringify(data), options);
  }

  putApiRequest(url: string, data: object, options?: ApiRequestOptions): Promise<ApiAnswer> {
    return this.#sendApiRequest("PUT", url, JSON.stringify(data), options);
  }

  deleteApiRequest(url: string, data: object, options?: ApiRequestOptions): Promise<ApiAnswer> {
    return this.#sendApiRequest("DELETE", url, JSON.stringify(data), options);
  }

  /** Fields and files that are null or undefined are left out; a file takes the place of a field of its name. */
  postMultipartForm(url: string, fields: FormFields, files: FormFiles, options?: ApiRequestOptions) {
    return this.#sendApiRequest("POST", url, buildForm(fields, files), options);
  }

  putMultipartForm(url: string, fields: FormFields, files: FormFiles, options?: ApiRequestOptions) {
    return this.#sendApiRequest("PUT", url, buildForm(fields, files), options);
  }

  /** One renewal serves all who wait for it. It goes on when they give up: its tokens serve the next. */
  async renewTokens(): Promise<void> {
    this.#renewal ??= this.#session.renewTokens(this).finally(() => {
      this.#renewal = undefined;
    });
    if (!(await endsWithin(patienceForTokens, this.#renewal))) throw new ApiError("timeout");
  }

  /**
   * Gives the answer whatever its status. After a 401, tokens are renewed and the request goes out once more; where
   * the service refuses new ones, what is only read is asked for without any, since much is open to everybody.
   */
  async fetchAnswer(
    method: string,
    url: string,
    body?: string | FormData,
    options: ApiRequestOptions = {},
  ): Promise<ApiAnswer> {
    const { query, bearerToken } = options;
    const address = query ? appendQueryParametersToUri(url, query) : url;
    const isOurs = new URL(address).origin === buildSettings.apiOrigin;
    const send = (token: string | null | undefined) =>
      this.#fetchOnce(method, address, body, { ...options, bearerToken: isOurs ? token : null });

    if (bearerToken !== undefined) return send(bearerToken);
    const token = this.#session.readBearerToken();
    const user = this.#session.findUser();
    const answer = await send(token);
    if (answer.status !== 401 || !token || !isOurs) return answer;
    // Another request may have renewed them while this one was out.
    if (this.#session.readBearerToken() === token) {
      await this.renewTokens().catch((error) => {
        handleGlobalException(error);
        // The service has not refused it: the user need not sign in, but try again.
        if (isPassingFailure(error)) throw error;
      });
    }
    const renewed = this.#session.readBearerToken();
    // What a user has written doesn't go out in the name of another one, who has signed in meanwhile.
    if (renewed && renewed !== token && this.#session.findUser() === user) return send(renewed);
    return method === "GET" ? send(null) : answer;
  }

  async #sendApiRequest(
    method: string,
    url: string,
    body: string | FormData | undefined,
    options?: ApiRequestOptions,
  ): Promise<ApiAnswer> {
    const answer = await this.fetchAnswer(method, url, body, options);
    if (answer.status < 200 || answer.status > 299) throw new ApiError("badResponse", answer);
    // The service never answers with a page: this one is the sign-in of a hotspot or the like.
    if (answer.mediaType === "text/html") throw new ApiError("connectionError");
    return answer;
  }

  async #fetchOnce(
    method: string,
    url: string,
    body: string | FormData | undefined,
    options: ApiRequestOptions,
  ): Promise<ApiAnswer> {
    const { keepalive } = options;
    const headers = new Headers(options.headers);
    if (typeof body === "string") headers.set("Content-Type", jsonMediaType);
    if (options.bearerToken) headers.set("Authorization", options.bearerToken);
    else headers.delete("Authorization");
    const limit = new TimeLimit(options.timeout ?? longestStandstill(body));
    const signal = anySignal([limit.signal, ...(options.signal ? [options.signal] : [])]);
    const onProgress = () => limit.renew();
    try {
      const early = method === "GET" && !options.bearerToken ? takeEarlyAnswer(url) : undefined;
      const response = await (early ??
        this.#send(url, { method, headers, body, signal, keepalive, onProgress }));
      const answer = await readApiAnswer(options.mayBeLong ? limit.renewWithPieces(response) : response);
      const log = options.log ?? "all";
      if (log === "all" || (log === "errors" && answer.status >= 400)) {
        logHttpExchange({ method, url, headers, body }, answer);
      }
      return answer;
    } catch (error) {
      debugPrint(String(error));
      throw new ApiError(findFailureKind(error, limit.signal.aborted, options.signal));
    } finally {
      limit.end();
    }
  }
}

/**
 * A minute, and what a slow network needs for as much of the files as a phone takes over at once: only then does the next
 * of them go out, or the answer come.
 */
function longestStandstill(body: string | FormData | undefined): number {
  const mostAtOnce = 500_000;
  const bytesPerMillisecond = 4;
  const files = body instanceof FormData ? [...body.values()].filter((value) => value instanceof File) : [];
  const size = files.reduce((sum, file) => sum + file.size, 0);
  return 60_000 + Math.min(size, mostAtOnce) / bytesPerMillisecond;
}

function findFailureKind(error: unknown, isTooLate: boolean, cancel?: AbortSignal): RequestFailureKind {
  if (cancel?.aborted) return "cancel";
  if (isTooLate) return "timeout";
  if (error instanceof SyntaxError) return "unknown";
  return isInternetDisconnected() ? "offline" : "connectionError";
}

function buildForm(fields: FormFields, files: FormFiles): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    if (files[name]) continue;
    for (const one of [value].flat()) if (one !== null && one !== undefined) form.append(name, String(one));
  }
  for (const [name, file] of Object.entries(files)) if (file) form.append(name, file);
  return form;
}
