import { text } from "../../l10n/texts";
import { serviceRegistry } from "../registry/service_registry";
import { hasAccessToken } from "../session/session_tokens";
import { type ApiAnswer, jsonMediaType } from "./api_answer";
import { ApiClient, type ApiRequestOptions } from "./api_client";
import { JsonRecord } from "./json_record";

// Requests for work in the background. They never fail: what goes wrong comes back as an answer of our own, with
// a status of 400 or more and a "message" for the user.

/** A GET without the user's token. */
export function httpGetWithTimeout(url: string, options?: ApiRequestOptions): Promise<ApiAnswer> {
  return handleApiResponse((client) =>
    client.fetchAnswer("GET", url, undefined, { bearerToken: null, ...options }),
  );
}

/** A GET in the user's name. When nobody is signed in, nothing is sent. */
export function requestWithAuthorization(url: string, options?: ApiRequestOptions): Promise<ApiAnswer> {
  return handleApiResponse((client) =>
    hasAccessToken() ? client.fetchAnswer("GET", url, undefined, options) : buildLoginAgainResponse(),
  );
}

const halfAnHour = 30 * 60_000;

/** A POST in the user's name. It may take half an hour. When nobody is signed in, nothing is sent. */
export function postJsonWithAuth(url: string, data: object, options?: ApiRequestOptions) {
  return handleApiResponse((client) =>
    hasAccessToken()
      ? client.fetchAnswer("POST", url, JSON.stringify(data), { timeout: halfAnHour, ...options })
      : buildLoginAgainResponse(),
  );
}

async function handleApiResponse(
  send: (client: ApiClient) => ApiAnswer | Promise<ApiAnswer>,
): Promise<ApiAnswer> {
  let answer: ApiAnswer;
  try {
    answer = await send(serviceRegistry.get(ApiClient));
  } catch {
    answer = buildErrorResponse(text("network_error"), 408);
  }
  if (answer.status === 408) {
    // Callers try again at once: this keeps them from doing so in a tight loop.
    await new Promise((resolve) => setTimeout(resolve, 2000));
    return answer;
  }
  if (answer.status === 401) return buildLoginAgainResponse();
  if (answer.status < 500 && answer.mediaType === jsonMediaType) return answer;
  return buildErrorResponse(text("server_error"), 500);
}

const buildLoginAgainResponse = (): ApiAnswer => buildErrorResponse(text("login_again"), 401);

const buildErrorResponse = (message: string, status: number): ApiAnswer => ({
  status,
  mediaType: jsonMediaType,
  json: new JsonRecord({ message, status: false }),
});
