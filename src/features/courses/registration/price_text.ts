import { groupThousands } from "../../../l10n/digits";
import { text } from "../../../l10n/texts";

export const priceText = (rials: number): string =>
  rials > 0 ? `${groupThousands(String(rials))} ${text("rial")}` : text("free");
