import { lazy } from "react";
import { screens } from "../screens";
import type { ResolveScreen } from "../ui/screen/navigator_view";

/** The component of a screen. One whose code is there already is drawn at once, without a moment's spinner. */
export const resolveScreen: ResolveScreen = (name) => {
  const loaded = screens[name as keyof typeof screens].load();
  return loaded instanceof Promise ? lazy(async () => ({ default: await loaded })) : loaded;
};
