import DOMPurify, { type Config } from "dompurify";
import { webAddress } from "../../core/links/web_address";
import { splitAtGroupedNumbers } from "../../l10n/grouped_numbers";
import { splitAtLatin } from "../../l10n/latin_lang";
import styles from "./html_text.module.css";

/** What a text is made of. Nothing that brings its own look: it would be black in the dark, or cover the page. */
const allowed: Config = {
  ALLOWED_TAGS: [
    ..."h1 h2 h3 h4 h5 h6 p br div span ul ol li blockquote hr a img".split(" "),
    ..."b strong i em u s del strike sub sup table thead tbody tfoot tr th td caption".split(" "),
    // Without these their lines would run into each other.
    ..."center section article header footer aside address pre figure figcaption dl dt dd".split(" "),
  ],
  ALLOWED_ATTR: ["href", "id", "name", "src", "alt", "colspan", "rowspan", "start", "dir"],
  // "user-content-" before each id and name, so that none is taken for one of the app's.
  SANITIZE_NAMED_PROPS: true,
  ALLOW_ARIA_ATTR: false,
  ALLOW_DATA_ATTR: false,
};

/** A text that an editor has written as HTML, without its dangers and with what his program has left undone. */
export function readHtml(html: string): DocumentFragment {
  const content = DOMPurify.sanitize(html, { ...allowed, RETURN_DOM_FRAGMENT: true })!;
  for (const picture of content.querySelectorAll("img")) {
    picture.loading = "lazy";
    picture.decoding = "sync";
  }
  if (!content.firstElementChild) keepLines(content);
  loosenWords(content);
  setDirections(content);
  completeAddresses(content);
  frameTables(content);
  // Latin pieces get their Latin digits, as `markLatin` gives them elsewhere.
  wrapPieces(content, splitAtLatin, { lang: "en" });
  wrapPieces(content, splitAtGroupedNumbers, { dir: "ltr" });
  return content;
}

/** A text without any element has nothing else to part its lines. */
function keepLines(content: DocumentFragment): void {
  const lines = document.createElement("pre");
  lines.append(...content.childNodes);
  content.append(lines);
}

/**
 * Editors put the blank that holds words together between all of them, and lines would break within words. Several in
 * a row are a gap that somebody wanted, and one alone keeps an empty line open.
 */
function loosenWords(content: DocumentFragment): void {
  for (const line of content.querySelectorAll("p, div")) {
    if (/^\s*\u00a0\s*$/.test(line.textContent)) line.append(document.createElement("br"));
  }
  for (const text of textsIn(content)) text.data = text.data.replace(/(?<!\s)\u00a0(?!\s)/g, " ");
}

/** Each paragraph runs its own way, whatever its first word is and from which side its editor's program writes. */
function setDirections(content: DocumentFragment): void {
  for (const element of content.querySelectorAll<HTMLElement>("p, h1, h2, h3, h4, h5, h6, [dir]")) {
    const { textContent, style } = element;
    const isSum = /\p{Nd}/u.test(textContent) && /[=+×÷]/.test(textContent) && !/\p{L}/u.test(textContent);
    if (/(?=\p{L})\p{Script=Arabic}/u.test(textContent)) element.dir = "rtl";
    else if (isSum || /\p{L}/u.test(textContent)) element.dir = "ltr";
    // It stands below the text that speaks of it.
    if (isSum) style.textAlign = "end";
  }
}

/** What isn't on the web, such as an address for mail, stays as it is. */
function completeAddresses(content: DocumentFragment): void {
  for (const picture of content.querySelectorAll("img[src]")) {
    const address = webAddress(picture.getAttribute("src")!);
    if (address) picture.setAttribute("src", address);
  }
  for (const link of content.querySelectorAll('a[href]:not([href^="#"])')) {
    const address = webAddress(link.getAttribute("href")!);
    if (address) link.setAttribute("href", address);
  }
}

/** A table may be wider than the page. */
function frameTables(content: DocumentFragment): void {
  for (const table of content.querySelectorAll("table")) {
    const frame = document.createElement("div");
    frame.className = styles.table!;
    table.replaceWith(frame);
    frame.append(table);
  }
}

/** Puts every second piece of each text into an element of its own. */
function wrapPieces(
  content: DocumentFragment,
  split: (text: string) => readonly string[],
  attributes: { readonly dir: string } | { readonly lang: string },
): void {
  for (const text of textsIn(content)) {
    const pieces = split(text.data);
    if (pieces.length < 2) continue;
    const parts = pieces.map((piece, place) =>
      place % 2 === 0
        ? piece
        : Object.assign(document.createElement("span"), attributes, { textContent: piece }),
    );
    text.replaceWith(...parts);
  }
}

function textsIn(content: DocumentFragment): Text[] {
  const walker = document.createTreeWalker(content, NodeFilter.SHOW_TEXT);
  const texts: Text[] = [];
  while (walker.nextNode()) texts.push(walker.currentNode as Text);
  return texts;
}
