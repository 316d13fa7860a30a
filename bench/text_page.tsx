import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { HtmlText } from "../src/ui/controls/html_text";
import "../src/ui/theme/global.css";

const rounds = 15;
const sentence = "هر بند از چند جمله ساخته شده است که مانند نوشته‌های دیگر به چند سطر می‌رسند. ";
const paragraph = `<p>${sentence.repeat(3)}<b>این یکی پررنگ است.</b> ${sentence.repeat(3)}<a href="/">پیوند</a></p>`;
const html = `<h2>عنوان</h2>${paragraph.repeat(Math.ceil(150_000 / paragraph.length))}`;

/** The time in which a text is put into the page and laid out. */
function time(put: () => void): number {
  const start = performance.now();
  put();
  document.body.getBoundingClientRect();
  return performance.now() - start;
}

/** How much longer a long text takes through `HtmlText` than as plain HTML with the same look. */
window.measureText = () => {
  const host = document.getElementById("root")!;
  const root = createRoot(host);
  const ratios = Array.from({ length: rounds }, (_, round) => {
    const cleaned = time(() => flushSync(() => root.render(<HtmlText key={round} html={html} />)));
    const box = host.firstElementChild!;
    const plain = time(() => {
      box.innerHTML = html;
    });
    return cleaned / plain;
  });
  return ratios.sort((a, b) => a - b)[rounds >> 1]!;
};

declare global {
  interface Window {
    measureText: () => number;
  }
}
