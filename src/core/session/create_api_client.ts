import { ApiClient, type SendRequest } from "../api/api_client";
import { renewTokens } from "./renew_tokens";
import { loadSavedUser } from "./saved_user";
import { readBearerToken } from "./session_tokens";

/** The client that sends requests in the signed-in user's name. */
export const createApiClient = (send?: SendRequest): ApiClient =>
  new ApiClient({ readBearerToken, renewTokens, findUser: () => loadSavedUser()?.id }, send);
