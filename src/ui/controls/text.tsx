import type { CSSProperties, ReactNode } from "react";
import { latinLang } from "../../l10n/latin_lang";
import { markLatin } from "./mark_latin";
import styles from "./text.module.css";

interface TextProps {
  children: ReactNode;
  size?: number;
  weight?: 300 | 400 | 500 | 600 | 700 | 900;
  /** A role of the palette's texts, or any colour; that of the text around when left out. */
  color?: "title" | "body" | "secondary" | "muted" | (string & {});
  /** Cuts the text with an ellipsis after this many lines. */
  lines?: number;
  align?: "start" | "center" | "end" | "justify";
  as?: "p" | "span" | "h1" | "h2" | "h3";
}

const roles: Record<string, string> = {
  title: "var(--title-text)",
  body: "var(--body-text)",
  secondary: "var(--quiet-text)",
  muted: "var(--quiet-text)",
};

/** A text of the interface in one of the app's sizes. */
export function Text({
  children,
  size = 12,
  weight = 400,
  color,
  lines,
  align,
  as: Element = "p",
}: TextProps) {
  const style: CSSProperties = {
    fontSize: size,
    fontWeight: weight,
    color: color && (roles[color] ?? color),
    textAlign: align,
    WebkitLineClamp: lines === 1 ? undefined : lines,
  };
  const cut = lines === 1 ? styles.line : lines && styles.lines;
  return (
    <Element
      className={cut ? `${styles.text} ${cut}` : styles.text}
      style={style}
      lang={typeof children === "string" ? latinLang(children) : undefined}
    >
      {markLatin(children)}
    </Element>
  );
}
