import { createRequestFailureFromException, type RequestFailure } from "../../core/api/api_error";
import { showErrorDialog } from "./error_dialog";
import { showSignInDialog } from "./show_sign_in_dialog";
import { showToastMessage } from "./toast";

/** Tells why a request failed. Where the user's session has ended, it leads to the sign-in. */
export function showRequestFailure({ message, statusCode }: RequestFailure): void {
  if (statusCode === 401) showSignInDialog();
  else showErrorDialog(message);
}

/** For the `catch` of what a tap has asked for. */
export const showFailure = (error: unknown): void =>
  showRequestFailure(createRequestFailureFromException(error));

/** The same in a toast, where the user can do without what he has asked for or tries again with one tap. */
export function toastRequestFailure({ message, statusCode }: RequestFailure): void {
  if (statusCode === 401) showSignInDialog();
  else showToastMessage(message);
}

export const toastFailure = (error: unknown): void =>
  toastRequestFailure(createRequestFailureFromException(error));
