import DOMPurify, { type Config } from "dompurify";
import { useLayoutEffect, useRef } from "react";
import { openTextLink } from "../../core/links/open_address";
import { splitAtLatin } from "../../l10n/latin_lang";
import { onInternetConnected } from "../../platform/connectivity/connectivity";
import type { FontSettings } from "../font_settings/font_settings";
import { fontStyle } from "../font_settings/font_style";
import styles from "./html_text.module.css";

/** What a text is made of. Nothing that brings its own look: it would be black in the dark, or cover the page. */
const allowed: Config = {
  ALLOWED_TAGS: [
    ..."h1 h2 h3 h4 h5 h6 p br div span ul ol li blockquote hr a img".split(" "),
    ..."b strong i em u s sub sup table thead tbody tfoot tr th td caption".split(" "),
  ],
  ALLOWED_ATTR: ["href", "src", "alt", "colspan", "rowspan", "start", "dir"],
  ALLOW_ARIA_ATTR: false,
  ALLOW_DATA_ATTR: false,
};

interface HtmlTextProps {
  html: string;
  font?: FontSettings;
}

/** Gives the Latin pieces of the text their Latin digits, as `markLatin` does elsewhere. */
function markLatinIn(content: DocumentFragment): void {
  const walker = document.createTreeWalker(content, NodeFilter.SHOW_TEXT);
  const found: [Text, string[]][] = [];
  while (walker.nextNode()) {
    const node = walker.currentNode as Text;
    const pieces = splitAtLatin(node.data);
    if (pieces.length > 1) found.push([node, pieces]);
  }
  for (const [node, pieces] of found) {
    const parts = pieces.map((piece, place) => {
      if (place % 2 === 0) return piece;
      const latin = document.createElement("span");
      latin.lang = "en";
      latin.textContent = piece;
      return latin;
    });
    node.replaceWith(...parts);
  }
}

/** A text that the service sends as HTML, without its dangers. It can be selected; its links open on a tap. */
export function HtmlText({ html, font }: HtmlTextProps) {
  const box = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    const content = DOMPurify.sanitize(html, { ...allowed, RETURN_DOM_FRAGMENT: true })!;
    for (const picture of content.querySelectorAll("img")) picture.loading = "lazy";
    // A table may be wider than the page.
    for (const table of content.querySelectorAll("table")) {
      const frame = document.createElement("div");
      frame.className = styles.table!;
      table.replaceWith(frame);
      frame.append(table);
    }
    markLatinIn(content);
    box.current!.replaceChildren(content);
  }, [html]);

  useLayoutEffect(() => {
    const element = box.current!;
    const follow = (event: MouseEvent) => {
      const link = (event.target as Element).closest("a");
      if (!link) return;
      event.preventDefault();
      openTextLink(link.href);
    };
    element.addEventListener("click", follow);
    return () => element.removeEventListener("click", follow);
  }, []);

  // In place of a picture that can't be had, the browser would draw a sign of its own.
  useLayoutEffect(() => {
    const element = box.current!;
    const hide = ({ target }: Event) => {
      (target as HTMLImageElement).hidden = true;
    };
    element.addEventListener("error", hide, true);
    const stopWaiting = onInternetConnected(() => {
      for (const picture of element.querySelectorAll<HTMLImageElement>("img[hidden]")) {
        picture.hidden = false;
        picture.setAttribute("src", picture.src);
      }
    });
    return () => {
      element.removeEventListener("error", hide, true);
      stopWaiting();
    };
  }, []);

  return (
    <div
      ref={box}
      className={styles.text}
      data-text-palette={font?.palette ?? "palette1"}
      style={font && fontStyle(font)}
    />
  );
}
