/** The colours of a reader's text; each key names a set of three in `text_palettes.css`. */
export const textPaletteKeys = ["palette1", "palette2", "palette3", "palette4"] as const;
export type TextPaletteKey = (typeof textPaletteKeys)[number];

export const defaultTextPalette: TextPaletteKey = "palette1";

/** How one text of a reader looks. */
export interface FontSettings {
  readonly fontFamily: string;
  /** In pixels, with fractions. */
  readonly fontSize: number;
  /** 100, 200, ... 900 */
  readonly fontWeight: number;
  /** Where it is missing, the text has the default palette. */
  readonly palette?: TextPaletteKey;
}
