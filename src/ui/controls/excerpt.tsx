import { type CSSProperties, useRef, useState } from "react";
import { text } from "../../l10n/texts";
import styles from "./excerpt.module.css";
import { markLatin } from "./mark_latin";
import { Pressable } from "./pressable";
import { useIsCut } from "./use_is_cut";

interface ExcerptProps {
  children: string;
  /** How many of its lines are shown. */
  lines: number;
  style?: CSSProperties;
  /** Opens the whole text elsewhere than in its place. The button is there only where something is missing. */
  onMore?: () => unknown;
}

/** The beginning of a text that may be long. */
export function Excerpt({ children, lines, style, onMore }: ExcerptProps) {
  const paragraph = useRef<HTMLParagraphElement>(null);
  const isCut = useIsCut(paragraph);
  const [isWhole, setWhole] = useState(false);
  return (
    <div style={style}>
      <p ref={paragraph} className={styles.text} style={{ WebkitLineClamp: isWhole ? undefined : lines }}>
        {markLatin(children)}
      </p>
      {isCut && (
        <Pressable className={styles.more} onPress={onMore ?? (() => setWhole(true))}>
          {`${text("more")}...`}
        </Pressable>
      )}
    </div>
  );
}
