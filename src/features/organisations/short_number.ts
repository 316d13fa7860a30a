import { text } from "../../l10n/texts";

const units = [
  [1e12, "trillion"],
  [1e9, "billion"],
  [1e6, "million"],
  [1e3, "thousand"],
] as const;

/** A count that takes little room: 1,500 is "1.5 thousand". */
export function shortNumber(count: number): string {
  const unit = units.find(([size]) => count >= size);
  return unit ? `${(count / unit[0]).toFixed(1)} ${text(unit[1])}` : String(count);
}
