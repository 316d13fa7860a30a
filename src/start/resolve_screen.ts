import type { Route } from "../core/navigation/navigator";
import { screens } from "../screens";
import type { ResolveScreen } from "../ui/screen/navigator_view";

/** The screens whose code is there. They are drawn at once, without a moment of waiting before. */
const loaded = new Map<string, Awaited<ReturnType<ResolveScreen>>>();

export const resolveScreen: ResolveScreen = (name) => {
  const known = loaded.get(name);
  if (known) return known;
  const screen = screens[name as keyof typeof screens].load();
  // Who opens the screen hears of a failure.
  if (screen instanceof Promise) screen.then((component) => loaded.set(name, component)).catch(() => {});
  else loaded.set(name, screen);
  return screen;
};

export const isLoaded = ({ name }: Route): boolean => loaded.has(name);

/** Whether the screen below waits for what the user chooses or fills in here. */
export const isAwaited = ({ kind, name }: Route): boolean =>
  kind === "screen" && screens[name as keyof typeof screens].isAwaited;
