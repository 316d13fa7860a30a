import type { ReactNode } from "react";
import { splitAtLatin } from "../../l10n/latin_lang";

/**
 * A text that somebody has written. Codes and other Latin pieces of it keep their Latin digits. It stays one element:
 * a grid around it would lay out its pieces one by one.
 */
export function markLatin(text: ReactNode): ReactNode {
  const pieces = typeof text === "string" ? splitAtLatin(text) : [];
  if (pieces.length < 2) return text;
  return (
    <span>
      {pieces.map((piece, place) =>
        place % 2 === 0 ? (
          piece
        ) : (
          <span key={place} lang="en">
            {piece}
          </span>
        ),
      )}
    </span>
  );
}
