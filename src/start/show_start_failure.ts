import { reportCaughtError, setUpErrorReporting } from "../core/logging/error_reporting";

const storageRefused =
  "مرورگر اجازه نمی‌دهد برنامه چیزی را نگه دارد. در تنظیمات مرورگر، کوکی‌ها را مجاز کنید. ";

/** For an error that leaves no screen standing: the splash is back, and offers another try. */
export function showStartFailure(error: unknown): void {
  reportCaughtError(error);
  void setUpErrorReporting();
  const splash = document.getElementById("splash")!;
  splash.className = "failed";
  if (!mayStore()) splash.querySelector(".splash-retry")!.firstChild!.textContent = storageRefused;
}

/** A browser that refuses cookies also refuses all other storage, which only this one tells at once. */
function mayStore(): boolean {
  try {
    return Boolean(localStorage);
  } catch {
    return false;
  }
}
