import { currentLanguage } from "../../l10n/language";
import { text } from "../../l10n/texts";

/** A count of bytes as people read it, such as "۱٫۵ کیلوبایت". */
export function formatFileSize(bytes: number): string {
  const number = new Intl.NumberFormat(currentLanguage().code, { maximumFractionDigits: 1 });
  if (bytes < 1) return number.format(0);
  const units = [
    text("unit_byte"),
    text("unit_kilobyte"),
    text("unit_megabyte"),
    text("unit_gigabyte"),
    text("unit_terabyte"),
  ];
  let value = bytes;
  let unit = 0;
  while (value >= 1024 && unit < units.length - 1) {
    value /= 1024;
    unit += 1;
  }
  return `${number.format(value)} ${units[unit]}`;
}
