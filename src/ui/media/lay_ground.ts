/**
 * Lays white below a picture that has loaded: writing and drawings are mostly black, on nothing. A photo covers it, but
 * only with `decoding="sync"` from the first moment. `--ratio` is for who has to make the room just as large.
 */
export function layGround({ dataset, style, naturalWidth, naturalHeight }: HTMLImageElement): void {
  // An SVG file may have no size.
  style.setProperty("--ratio", String(naturalWidth / naturalHeight || 1));
  dataset.ground = "";
}
