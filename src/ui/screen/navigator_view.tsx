import { useCallback, useEffect, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import type { Route } from "../../core/navigation/navigator";
import { colorSystemBar } from "../theme/color_system_bar";
import "../theme/global.css";
import styles from "./navigator_view.module.css";
import { nextPaint } from "./next_paint";
import type { ResolveScreen } from "./route_content";
import { type Layer, RouteLayer } from "./route_layer";
import { useLanguage } from "./use_language";

export type { ResolveScreen };

/** Draws the app's stack of screens, dialogs and sheets. */
export function NavigatorView({ resolveScreen }: { resolveScreen: ResolveScreen }) {
  const navigator = appNavigator();
  const routes = useSyncExternalStore(navigator.subscribe, () => navigator.state);
  const [drawn, setDrawn] = useState({ routes, layers: followRoutes([], routes) });
  let { layers } = drawn;
  if (drawn.routes !== routes) {
    layers = followRoutes(layers, routes);
    setDrawn({ routes, layers });
  }

  const markReady = useCallback((route: Route) => {
    setDrawn(({ routes, layers }) => ({
      routes,
      layers: layers.map((layer) => (layer.route === route ? { ...layer, ready: true } : layer)),
    }));
  }, []);
  const removeLayer = useCallback((route: Route) => {
    setDrawn(({ routes, layers }) => ({ routes, layers: layers.filter((layer) => layer.route !== route) }));
  }, []);

  useEffect(() => {
    navigator.expectScreen = resolveScreen;
  }, [navigator, resolveScreen]);

  useEffect(() => {
    const closeTopOverlay = (event: KeyboardEvent) => {
      if (event.key !== "Escape" || event.defaultPrevented) return;
      // An open list closes by itself, and alone. Not every browser knows the sign, which `:is` forgives.
      if (document.querySelector(":is(select:open)")) return;
      if (navigator.top !== navigator.topScreen) navigator.back();
    };
    document.addEventListener("keydown", closeTopOverlay);
    return () => document.removeEventListener("keydown", closeTopOverlay);
  }, [navigator]);

  const { code, direction } = useLanguage();
  useLayoutEffect(() => {
    document.documentElement.lang = code;
    document.documentElement.dir = direction;
  }, [code, direction]);

  // What closes is also hidden by other screens that close with it.
  const coveredBelow = (alsoByClosing: boolean) =>
    layers.findLastIndex(
      (layer) => layer.route.kind === "screen" && layer.ready && (alsoByClosing || !layer.closing),
    );
  const highestScreen = layers.findLastIndex(({ route, closing }) => route.kind === "screen" && !closing);
  const loading = layers.findLastIndex(({ ready, closing }) => !ready && !closing);
  const topScreen = layers[coveredBelow(false)];
  useEffect(() => {
    // Looking for the colour lays the page out, which would hold the picture up.
    if (topScreen) void nextPaint().then(colorSystemBar);
  }, [topScreen]);

  return (
    <div className={styles.stack}>
      {layers.map((layer, place) => (
        <RouteLayer
          key={layer.route.id}
          layer={layer}
          onTop={layer.route === routes.at(-1)}
          covered={place < coveredBelow(layer.closing)}
          underScreen={place < highestScreen}
          // What opens together with a screen over it would bring its own dialogs up over that, and what closes unseen over
          // the next. The start needs the first.
          waits={place > 0 && (layer.closing || place < highestScreen)}
          leaving={layer.closing && place > loading}
          resolveScreen={resolveScreen}
          onReady={markReady}
          onGone={removeLayer}
        />
      ))}
    </div>
  );
}

/** The layers after a change of the stack: closed routes stay in their place until they have faded out. */
function followRoutes(layers: readonly Layer[], routes: readonly Route[]): readonly Layer[] {
  const known = new Set(layers.map(({ route }) => route));
  const added = routes.filter((route) => !known.has(route));
  return [
    ...layers.map((layer) => (routes.includes(layer.route) ? layer : { ...layer, closing: true })),
    ...added.map((route) => ({ route, ready: route.kind !== "screen", closing: false })),
  ];
}
