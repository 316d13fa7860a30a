import { text } from "../../l10n/first_texts";
import { isForWantOfRoom } from "../../platform/database/database";
import { handleGlobalException } from "../logging/handle_global_exception";
import type { ApiAnswer } from "./api_answer";

/** Why a request failed. */
export type RequestFailureKind =
  "badResponse" | "timeout" | "cancel" | "connectionError" | "offline" | "unknown";

/** What a screen shows of a failure: a sentence for the user, and the answer's status if there was one. */
export interface RequestFailure {
  readonly message: string;
  readonly statusCode?: number;
}

/** A request that did not succeed. Its message is the sentence for the user. */
export class ApiError extends Error implements RequestFailure {
  readonly kind: RequestFailureKind;
  readonly statusCode?: number;
  /** The number by which the service tells this refusal from others. */
  readonly id?: number;

  constructor(kind: RequestFailureKind, answer?: ApiAnswer) {
    super(mapRequestErrorToMessage(kind, answer));
    this.name = "ApiError";
    this.kind = kind;
    this.statusCode = answer?.status;
    this.id = answer?.json.integer("id");
  }
}

const tooManyRequests = 429;
const tooLarge = 413;

/** Whether another try may go well: the service could not be reached, is too busy, or has a fault of its own. */
export function isPassingFailure(error: unknown): error is ApiError {
  if (!(error instanceof ApiError)) return false;
  const { statusCode = 500 } = error;
  return statusCode >= 500 || statusCode === tooManyRequests;
}

/** Something besides a request that did not succeed, with the sentence for the user. */
export class ExplainedError extends Error implements RequestFailure {}

function mapRequestErrorToMessage(kind: RequestFailureKind, answer?: ApiAnswer): string {
  switch (kind) {
    case "badResponse":
      if (answer && answer.status >= 500) return text("server_error");
      if (answer?.status === 401) return text("error_login");
      return answer?.json.text("message") ?? describeRefusal(answer?.status);
    case "timeout":
      return text("connection_timeout");
    case "cancel":
      return text("request_cancelled");
    case "connectionError":
      return text("connection_error");
    case "offline":
      return text("no_internet_connection");
    case "unknown":
      return text("unknown_error");
  }
}

/** For a refusal without a sentence, which may come from a host before the service. */
function describeRefusal(status: number | undefined): string {
  // A service that is too busy hasn't found anything wrong with the request.
  if (status === tooManyRequests) return text("server_error");
  return text(status === tooLarge ? "file_too_large" : "bad_request");
}

/** What to show for anything that a catch block of a request got, be it a refusal or a fault of our own. */
export function createRequestFailureFromException(error: unknown): RequestFailure {
  if (error instanceof ApiError) return { message: error.message, statusCode: error.statusCode };
  if (error instanceof ExplainedError) return { message: error.message };
  handleGlobalException(error);
  return { message: describeFault(error, mapRequestErrorToMessage("unknown")) };
}

/** The words for a fault of our own; a full phone is named, since its user can help himself. */
export const describeFault = (error: unknown, words: string): string =>
  isForWantOfRoom(error) ? text("device_full") : words;
