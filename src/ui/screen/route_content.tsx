import {
  type ComponentType,
  memo,
  type ReactNode,
  Suspense,
  useCallback,
  useLayoutEffect,
  useState,
} from "react";
import type { Route } from "../../core/navigation/navigator";
import { Spinner } from "../controls/spinner";
import styles from "./navigator_view.module.css";
import { RouteBoundary } from "./route_boundary";
import { useLanguage } from "./use_language";

/** The component of a screen. Called for each opening and again for a retry, so it makes a new `lazy` each time. */
// biome-ignore lint/suspicious/noExplicitAny: each screen has arguments of its own
export type ResolveScreen = (name: string) => ComponentType<{ args: any }>;

/** What the content of a dialog's or a sheet's route is: what draws it. */
export type DrawOverlay = (route: Route) => ReactNode;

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
  const waiting = (
    <div className={styles.waiting}>
      <Spinner size={36} />
    </div>
  );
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
