import { text } from "../../../l10n/texts";

/** What to tell the user about a failed download. */
export function downloadErrorText(errorCode: number): string {
  const texts: Readonly<Record<number, string>> = {
    2: "دسترسی‌های لازم داده نشده است.",
    3: "خطا در هنگام دانلود",
    4: "اطلاعات دانلود در دسترس نیست.",
    5: "خطا در هنگام دانلود",
    7: "در صف یا در حال دانلود است.",
    8: text("network_error"),
    9: "فایل قابل دانلود نیست.",
    11: text("device_full"),
  };
  return texts[errorCode] ?? "خطای نامشخصی در هنگام دانلود رخ داد.";
}
