import type { ReactNode } from "react";
import { splitAtLatin } from "../../l10n/latin_lang";

/** A text that somebody has written. Codes and other Latin pieces of it keep their Latin digits. */
export function markLatin(text: ReactNode): ReactNode {
  const pieces = typeof text === "string" ? splitAtLatin(text) : [];
  if (pieces.length < 2) return text;
  return pieces.map((piece, place) =>
    place % 2 === 0 ? (
      piece
    ) : (
      <span key={place} lang="en">
        {piece}
      </span>
    ),
  );
}
