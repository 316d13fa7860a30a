import type { CSSProperties } from "react";
import type { FontSettings } from "./font_settings";
import "./text_palettes.css";

/** The look of a reader's text; its colours come from the attribute `data-text-palette`. */
export const fontStyle = ({ fontFamily, fontSize, fontWeight }: FontSettings): CSSProperties => ({
  fontFamily: `${fontFamily}, var(--app-font)`,
  fontSize,
  fontWeight,
});
