import type { ReactNode } from "react";
import { keepStarts, splitAtLatin } from "../../l10n/latin_lang";

/**
 * A text that somebody has written. Codes and other Latin pieces of it keep their Latin digits, and Latin words their
 * places. It stays one element: a grid around it would lay out its pieces one by one.
 */
export function markLatin(text: ReactNode): ReactNode {
  if (typeof text !== "string") return text;
  const pieces = splitAtLatin(keepStarts(text));
  if (pieces.length < 2) return pieces[0];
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
