import { useEffect } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { keepFirstPicture } from "../../../platform/first_picture/first_picture";
import { useRoute } from "../../../ui/screen/route_context";
import type { HomePage } from "../records/home_page";
import { countFirstSections, firstItems } from "./first_parts";
import pageStyles from "./home_sections_page.module.css";
import sliderStyles from "./main_slider.module.css";

/** At a start the page is freshened at once: one picture serves for both. */
const calmTime = 500;

/** Keeps the main page's picture for the next start, anew once what it shows has changed. */
export function useFirstPicture(page: HomePage, ...shown: readonly unknown[]): void {
  const { name } = useRoute();
  useEffect(() => {
    const timer = setTimeout(() => keepPicture(name, page).catch(handleGlobalException), calmTime);
    return () => clearTimeout(timer);
  }, [name, page, ...shown]);
}

async function keepPicture(route: string, { slider: [firstBanner] }: HomePage): Promise<void> {
  const layer = document.querySelector(`[data-route="${route}"]`);
  const stack = layer?.parentElement?.cloneNode() as Element | undefined;
  if (!layer || !stack) return;
  const copy = layer.cloneNode(true) as Element;
  // Another screen may cover it, another tab may be open, and the slider may have moved.
  copy.removeAttribute("data-covered");
  for (const tab of copy.querySelectorAll<HTMLElement>("[data-tab]")) {
    if (tab.dataset.tab !== "home") tab.remove();
    tab.removeAttribute("inert");
    tab.style.setProperty("--side", "0");
  }
  copy.querySelector("nav > [aria-current]")?.removeAttribute("aria-current");
  copy.querySelector("nav > button")?.setAttribute("aria-current", "page");
  const slider = copy.querySelector(`.${sliderStyles.slider}`);
  for (const page of slider?.querySelectorAll("[inert]") ?? []) page.remove();
  slider?.querySelector("img")?.setAttribute("src", firstBanner!.image);
  slider?.querySelectorAll("[aria-hidden] > span").forEach((dot, place) => {
    dot.toggleAttribute("data-selected", place === 0);
  });
  // What nobody sees before the app takes over would hold its scripts up, with a picture for each item.
  const sections = `.${pageStyles.page} > section`;
  const unseen = `${sections}:nth-of-type(n + ${countFirstSections() + 2}), ${sections} li:nth-child(n + ${firstItems + 1})`;
  for (const part of copy.querySelectorAll(unseen)) part.remove();
  stack.append(copy);
  await keepFirstPicture({ markup: stack.outerHTML, script: new URL(import.meta.url).pathname });
}
