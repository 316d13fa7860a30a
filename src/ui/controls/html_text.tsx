import DOMPurify, { type Config } from "dompurify";
import { useLayoutEffect, useRef } from "react";
import { openTextLink } from "../../core/links/open_address";
import { latinLang, splitAtLatin } from "../../l10n/latin_lang";
import { onInternetConnected } from "../../platform/connectivity/connectivity";
import type { FontSettings } from "../font_settings/font_settings";
import { fontStyle } from "../font_settings/font_style";
import styles from "./html_text.module.css";

/** What a text is made of. Nothing that brings its own look: it would be black in the dark, or cover the page. */
const allowed: Config = {
  ALLOWED_TAGS: [
    ..."h1 h2 h3 h4 h5 h6 p br div span ul ol li blockquote hr a img".split(" "),
    ..."b strong i em u s del strike sub sup table thead tbody tfoot tr th td caption".split(" "),
    // Without these their lines would run into each other.
    ..."center section article address pre figure figcaption dl dt dd".split(" "),
  ],
  ALLOWED_ATTR: ["href", "id", "name", "src", "alt", "colspan", "rowspan", "start", "dir"],
  // "user-content-" before each id and name, so that none is taken for one of the app's.
  SANITIZE_NAMED_PROPS: true,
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

/** What a link within the text leads to, such as a footnote, which may stand in another piece of the page. */
function findPlace(element: Element, address: string): Element | undefined | null {
  const name = CSS.escape(`user-content-${address.slice(1)}`);
  return element.closest("[data-route]")?.querySelector(`#${name}, [name="${name}"]`);
}

/** A text that the service sends as HTML, without its dangers. It can be selected; its links open on a tap. */
export function HtmlText({ html, font }: HtmlTextProps) {
  const box = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    // A text that has no element has its lines.
    const lines = /<[a-z]/i.test(html) ? html : html.replaceAll("\n", "<br>");
    // Editors put a blank that holds words together between all of them: lines would break within words. The one that
    // follows a tag may be all that keeps an empty line.
    const text = lines.replace(/(?<!\s|&nbsp;|>)(?:&nbsp;|\u00a0)(?!\s|&nbsp;)/g, " ");
    const content = DOMPurify.sanitize(text, { ...allowed, RETURN_DOM_FRAGMENT: true })!;
    for (const picture of content.querySelectorAll("img")) picture.loading = "lazy";
    // Left over from an editor that writes from the left.
    for (const element of content.querySelectorAll("[dir=ltr i]")) {
      if (/\p{Script=Arabic}/u.test(element.textContent)) element.removeAttribute("dir");
    }
    // Only what is wholly in Latin letters runs from the left, not what begins so. So does a sum, but below the text.
    for (const block of content.querySelectorAll<HTMLElement>("p, h1, h2, h3")) {
      const isSum = /\p{Nd}/u.test(block.textContent) && !/\p{L}/u.test(block.textContent);
      if (isSum) block.style.textAlign = "end";
      if (isSum || latinLang(block.textContent)) block.dir = "ltr";
    }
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
      const address = link.getAttribute("href") ?? "";
      if (!address.startsWith("#")) openTextLink(link.href);
      else findPlace(element, address)?.scrollIntoView({ block: "center" });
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
