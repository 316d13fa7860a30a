import { reportZoneError } from "../core/logging/error_reporting";
import { handleGlobalException } from "../core/logging/handle_global_exception";
import { text } from "../l10n/texts";

/** When not even the settings could be read there are no screens yet: a plain message with a way on. */
export function showStartFailure(error: unknown): void {
  handleGlobalException(error);
  reportZoneError(error);
  const message = document.createElement("p");
  message.textContent = text("unknown_error");
  const retry = document.createElement("button");
  retry.textContent = text("try_again");
  retry.onclick = () => location.reload();
  const page = document.createElement("div");
  page.className = "splash start-failure";
  page.role = "alert";
  page.append(message, retry);
  document.getElementById("root")!.replaceChildren(page);
}
