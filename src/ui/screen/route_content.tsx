import {
  type ComponentType,
  memo,
  type ReactNode,
  Suspense,
  useCallback,
  useEffect,
  useLayoutEffect,
  useState,
} from "react";
import type { Route } from "../../core/navigation/navigator";
import { Spinner } from "../controls/spinner";
import styles from "./navigator_view.module.css";
import { RouteBoundary } from "./route_boundary";
import { useLanguage } from "./use_language";

// biome-ignore lint/suspicious/noExplicitAny: each screen has arguments of its own
type ScreenComponent = ComponentType<{ args: any }>;

/** The component of a screen, once its code is there. Called for each opening and again for a retry. */
export type ResolveScreen = (name: string) => ScreenComponent | Promise<ScreenComponent>;

/** What the content of a dialog's or a sheet's route is: what draws it. */
type DrawOverlay = (route: Route) => ReactNode;

interface RouteContentProps {
  route: Route;
  resolveScreen: ResolveScreen;
  onReady: (route: Route) => void;
}

/** Drawn again by a change of language alone, not by what happens around it on the stack. */
export const RouteContent = memo((props: RouteContentProps) => {
  useLanguage();
  return props.route.kind === "screen" ? (
    <ScreenContent {...props} />
  ) : (
    <OverlayContent route={props.route} />
  );
});

function ScreenContent({ route, resolveScreen, onReady }: RouteContentProps) {
  const [Screen, setScreen] = useState(() => resolveScreen(route.name));
  const markReady = useCallback(() => onReady(route), [route, onReady]);
  const retry = () => setScreen(() => resolveScreen(route.name));
  // Not by `lazy`, which holds back for 300 ms what it has waited for.
  useEffect(() => {
    if (!(Screen instanceof Promise)) return;
    let isWanted = true;
    const show = (loaded: ScreenComponent) => isWanted && setScreen(() => loaded);
    Screen.then(show, (error) =>
      show(() => {
        throw error;
      }),
    );
    return () => {
      isWanted = false;
    };
  }, [Screen]);
  const waiting = (
    <div className={styles.waiting}>
      <Spinner size={36} />
    </div>
  );
  if (Screen instanceof Promise) return waiting;
  return (
    <RouteBoundary route={route} onRetry={retry} onReady={markReady}>
      <Suspense fallback={waiting}>
        <Screen args={route.content} />
        <AfterLoading onReady={markReady} />
      </Suspense>
    </RouteBoundary>
  );
}

function OverlayContent({ route }: { route: Route }) {
  return (
    <RouteBoundary route={route}>
      <Suspense>{(route.content as DrawOverlay)(route)}</Suspense>
    </RouteBoundary>
  );
}

/** Stands beside what is still loading, and tells once both are there. */
function AfterLoading({ onReady }: { onReady: () => void }) {
  useLayoutEffect(onReady, [onReady]);
  return null;
}
