/**
 * A place in a text that is read: the row at the top of the view and the share of it that has gone out of sight, as
 * 12.4. It stays true whatever the fonts do to the heights.
 */
export type TextPlace = number;

const rowsIn = (scroller: HTMLElement) =>
  scroller.firstElementChild!.children as HTMLCollectionOf<HTMLElement>;

/** Where a scrolled text is. Its rows lie in the scroller's one child, each directly after the other. */
export function readPlace(scroller: HTMLElement): TextPlace {
  const rows = rowsIn(scroller);
  // Both are rounded, each in its own way.
  const top = scroller.scrollTop + 1;
  let [first, last] = [0, rows.length - 1];
  while (first < last) {
    const middle = Math.ceil((first + last) / 2);
    if (rows[middle]!.offsetTop <= top) first = middle;
    else last = middle - 1;
  }
  const row = rows[first];
  if (!row) return 0;
  const share = (scroller.scrollTop - row.offsetTop) / row.offsetHeight;
  return first + Math.min(Math.max(share, 0), 0.999);
}

export function showPlace(scroller: HTMLElement, place: TextPlace): void {
  const rows = rowsIn(scroller);
  const row = rows[Math.min(Math.trunc(place), rows.length - 1)];
  // A text that stands at its beginning stays there by itself.
  if (!row || place <= 0) return;
  // Rows out of sight are not laid out, and have only a guessed height until then.
  row.style.contentVisibility = "visible";
  scroller.scrollTop = row.offsetTop + (place % 1) * row.offsetHeight;
}
