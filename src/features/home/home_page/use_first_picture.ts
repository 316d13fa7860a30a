import { useEffect } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { keepFirstPicture } from "../../../platform/first_picture/first_picture";
import { nextPaint } from "../../../ui/screen/next_paint";
import { useRoute } from "../../../ui/screen/route_context";

/** Keeps the main page's picture for the next start, anew whenever what it shows has changed. */
export function useFirstPicture(...shown: readonly unknown[]): void {
  const { name } = useRoute();
  useEffect(() => {
    let latest = true;
    void nextPaint().then(() => {
      if (latest) keepPicture(name).catch(handleGlobalException);
    });
    return () => {
      latest = false;
    };
  }, [name, ...shown]);
}

async function keepPicture(route: string): Promise<void> {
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
  for (const moved of copy.querySelectorAll<HTMLElement>('[style*="translate"]')) moved.style.transform = "";
  stack.append(copy);
  await keepFirstPicture({ markup: stack.outerHTML, script: new URL(import.meta.url).pathname });
}
