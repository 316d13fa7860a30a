import { consoleLogger } from "../logging/console_logger";
import { formatLogJson } from "../logging/format_log_json";
import { handleGlobalException } from "../logging/handle_global_exception";
import type { ApiAnswer } from "./api_answer";

interface LoggedRequest {
  readonly method: string;
  readonly url: string;
  readonly headers: Headers;
  readonly body?: string | FormData;
}

/** Writes a request and its answer to the console. Builds for users write no headers and no bodies. */
export function logHttpExchange(request: LoggedRequest, answer: ApiAnswer): void {
  const log = answer.status >= 200 && answer.status <= 299 ? consoleLogger.info : consoleLogger.error;
  try {
    log(import.meta.env.PROD ? describeInShort(request, answer) : describeInFull(request, answer));
  } catch (error) {
    handleGlobalException(error);
  }
}

function describeInShort({ method, url }: LoggedRequest, { status }: ApiAnswer): string {
  const { origin, pathname } = new URL(url);
  return `${method} ${status} ${origin}${pathname}`;
}

function describeInFull(request: LoggedRequest, answer: ApiAnswer): string {
  const { searchParams } = new URL(request.url);
  const body = request.body instanceof FormData ? Object.fromEntries(request.body) : request.body;
  return [
    describeInShort(request, answer),
    `HEADERS: ${formatLogJson(Object.fromEntries(request.headers))}`,
    `QUERIES: ${formatLogJson(Object.fromEntries(searchParams))}`,
    `REQUEST BODY: ${formatLogJson(body)}`,
    `RESPONSE BODY: ${formatLogJson(answer.json.value)}`,
  ].join("\n\n");
}
