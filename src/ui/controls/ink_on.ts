const brightFills: ReadonlySet<string> = new Set([
  "var(--accent-teal)",
  "var(--teal-gradient)",
  "var(--mint-gradient)",
]);

/** How bright a colour like "#1dc2be" looks, from 0 to 1. */
function brightness(color: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(
    (at) => (Number.parseInt(color.slice(at, at + 2), 16) / 255) ** 2.2,
  );
  return 0.21 * red + 0.72 * green + 0.07 * blue;
}

/**
 * The colour of a text on a coloured fill: a variable of the palette, or the colours of a gradient. White needs a dark
 * one.
 */
export function inkOn(...fill: readonly string[]): string {
  if (fill.includes("var(--cancel-gradient)")) return "var(--cancel-ink)";
  const hex = fill.filter((color) => /^#[0-9a-f]{6}$/i.test(color));
  const isBright =
    fill.some((color) => brightFills.has(color)) ||
    hex.reduce((sum, color) => sum + brightness(color), 0) > 0.3 * hex.length;
  return isBright ? "var(--dark-ink)" : "white";
}
