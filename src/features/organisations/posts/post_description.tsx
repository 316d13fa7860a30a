import { Fragment, useEffect, useRef, useState } from "react";
import { openTextLink } from "../../../core/links/open_address";
import { text } from "../../../l10n/texts";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./post_description.module.css";
import { splitAtLinks } from "./split_at_links";

/** As in the style sheet. */
const lineHeight = 22;
/** A longer text opens and closes. */
const shortText = 3;

/** What is written under a post. The addresses in it open on a tap. */
export function PostDescription({ children }: { children: string }) {
  const paragraph = useRef<HTMLParagraphElement>(null);
  const [isLong, setLong] = useState(false);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const { current } = paragraph;
    const resizes = new ResizeObserver(() => setLong(current!.scrollHeight > shortText * lineHeight + 1));
    resizes.observe(current!);
    return () => resizes.disconnect();
  }, []);
  return (
    <div>
      <p ref={paragraph} className={styles.text} data-open={isOpen || undefined}>
        {splitAtLinks(children).map((piece, place) =>
          place % 2 === 0 ? (
            <Fragment key={place}>{markLatin(piece)}</Fragment>
          ) : (
            <a
              key={place}
              className={styles.link}
              dir="ltr"
              lang="en"
              href={piece}
              onClick={(event) => {
                event.preventDefault();
                openTextLink(piece);
              }}
            >
              {piece}
            </a>
          ),
        )}
      </p>
      {isLong && (
        <Pressable className={styles.more} aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
          {text(isOpen ? "close" : "continue_2")}
        </Pressable>
      )}
    </div>
  );
}
