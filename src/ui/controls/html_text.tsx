import { useLayoutEffect, useRef } from "react";
import { openTextLink } from "../../core/links/open_address";
import { onInternetConnected } from "../../platform/connectivity/connectivity";
import type { FontSettings } from "../font_settings/font_settings";
import { fontStyle } from "../font_settings/font_style";
import { layGround } from "../media/lay_ground";
import styles from "./html_text.module.css";
import { readHtml } from "./read_html";

interface HtmlTextProps {
  html: string;
  font?: FontSettings;
}

/** What a link within the text leads to, such as a footnote, which may stand in another text of the page. */
function findPlace(text: Element, address: string): Element | undefined | null {
  const name = CSS.escape(`user-content-${address.slice(1)}`);
  const place = `#${name}, [name="${name}"]`;
  return text.querySelector(place) ?? text.closest("[data-route]")?.querySelector(place);
}

/** A text that the service sends as HTML, without its dangers. It can be selected; its links open on a tap. */
export function HtmlText({ html, font }: HtmlTextProps) {
  const box = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    box.current!.replaceChildren(readHtml(html));
  }, [html]);

  useLayoutEffect(() => {
    const element = box.current!;
    const follow = (event: MouseEvent) => {
      const link = (event.target as Element).closest("a");
      if (!link) return;
      // Also where it has no address: the browser would load the app again.
      event.preventDefault();
      const address = link.getAttribute("href") ?? "";
      if (address.startsWith("#")) findPlace(element, address)?.scrollIntoView({ block: "center" });
      else openTextLink(address);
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
    const ground = ({ target }: Event) => layGround(target as HTMLImageElement);
    element.addEventListener("error", hide, true);
    element.addEventListener("load", ground, true);
    const stopWaiting = onInternetConnected(() => {
      for (const picture of element.querySelectorAll<HTMLImageElement>("img[hidden]")) {
        picture.hidden = false;
        picture.setAttribute("src", picture.src);
      }
    });
    return () => {
      element.removeEventListener("error", hide, true);
      element.removeEventListener("load", ground, true);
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
