import { reportCaughtError } from "../core/logging/error_reporting";
import { setUpErrorReporting } from "../core/logging/set_up_error_reporting";
import { text } from "../l10n/first_texts";
import { isForWantOfRoom } from "../platform/database/database";

const storageRefused =
  "مرورگر اجازه نمی‌دهد برنامه چیزی را نگه دارد. در تنظیمات مرورگر، کوکی‌ها را مجاز کنید. ";

/** For an error that leaves no screen standing: the splash is back, and offers another try. */
export function showStartFailure(error: unknown): void {
  reportCaughtError(error);
  void setUpErrorReporting();
  const splash = document.getElementById("splash")!;
  splash.className = "failed";
  const cause = mayStore() ? isForWantOfRoom(error) && `${text("device_full")} ` : storageRefused;
  if (cause) splash.querySelector(".splash-retry")!.firstChild!.textContent = cause;
}

/** A browser that refuses cookies also refuses all other storage, which only this one tells at once. */
function mayStore(): boolean {
  try {
    return Boolean(localStorage);
  } catch {
    return false;
  }
}
