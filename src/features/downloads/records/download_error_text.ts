const errorTexts: Readonly<Record<number, string>> = {
  2: "دسترسی های لازم داده نشده است.",
  3: "خطا در هنگام دانلود",
  4: "اطلاعات دانلود در دسترس نیست.",
  5: "خطا در هنگام دانلود",
  7: "در صف یا در حال دانلود است.",
  8: "خطا در اتصال به اینترنت",
  9: "فایل قابل دانلود نیست.",
};

/** What to tell the user about a failed download. */
export const downloadErrorText = (errorCode: number): string =>
  errorTexts[errorCode] ?? "خطا نامشخص در هنگام دانلود رخ داد.";
