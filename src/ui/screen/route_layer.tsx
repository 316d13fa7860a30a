import { useLayoutEffect, useRef, useState } from "react";
import type { Route } from "../../core/navigation/navigator";
import styles from "./navigator_view.module.css";
import { opensKeyboard } from "./opens_keyboard";
import { type ResolveScreen, RouteContent } from "./route_content";
import { RouteContext } from "./route_context";
import { useInert } from "./use_inert";

export interface Layer {
  readonly route: Route;
  /** Its code has loaded and it may cover what lies below. */
  readonly ready: boolean;
  /** Off the stack already, but its exit animation still runs. */
  readonly closing: boolean;
}

interface Focused {
  readonly element: HTMLElement;
  /** Whether it had a frame, as it has for the keyboard and not for a finger. */
  readonly focusVisible: boolean;
}

interface RouteLayerProps {
  layer: Layer;
  onTop: boolean;
  covered: boolean;
  /** A screen lies over it, or will as soon as it has loaded. */
  underScreen: boolean;
  /** Not drawn before the user gets there. One that is drawn already stays so. */
  waits: boolean;
  /** Closing, and not held until the screen that takes its place has loaded. */
  leaving: boolean;
  resolveScreen: ResolveScreen;
  onReady: (route: Route) => void;
  onGone: (route: Route) => void;
}

/** One screen, dialog or sheet in its place on the stack. */
export function RouteLayer({
  layer,
  onTop,
  covered,
  underScreen,
  waits,
  leaving,
  resolveScreen,
  onReady,
  onGone,
}: RouteLayerProps) {
  const { route, ready } = layer;
  const element = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const focused = useRef<Focused>(null);
  const [isDrawn, setDrawn] = useState(!waits);
  if (!isDrawn && !waits) setDrawn(true);

  // What leaves by transitions also comes by them: it begins where it will end.
  const [isOutside, setOutside] = useState(route.kind !== "screen");
  useLayoutEffect(() => {
    if (!isOutside) return;
    // The browser must have seen it there.
    element.current!.getBoundingClientRect();
    setOutside(false);
  }, [isOutside]);

  useInert(content, !onTop && !(underScreen && leavesOutCovered), layer.closing);

  useLayoutEffect(() => {
    // The first screen takes the focus from nobody, and asking for it would hold up the app's first picture.
    const isFirst = !focused.current && element.current!.previousElementSibling === null;
    if (onTop && !isFirst) return returnFocus(element.current!, focused.current, ready);
  }, [onTop, ready]);

  useLayoutEffect(() => {
    if (!leaving) return;
    let here = true;
    exitTransitions(element.current!, covered).then(() => {
      if (here) onGone(route);
    });
    return () => {
      here = false;
    };
  }, [leaving, covered, route, onGone]);

  return (
    <div
      ref={element}
      className={route.kind === "screen" ? styles.screen : styles.overlay}
      data-route={route.name}
      data-ready={ready || undefined}
      data-closing={leaving || isOutside || undefined}
      data-covered={covered || undefined}
      aria-hidden={!onTop || undefined}
      // Opens the cover to a swipe; a tap counts when the finger has left, and meets it again. `pointercancel` must not close
      // it: older Chromium looks only then for what the swipe scrolls.
      onPointerDown={({ currentTarget }) => currentTarget.toggleAttribute("data-touched", true)}
      onPointerUp={({ currentTarget }) => currentTarget.toggleAttribute("data-touched", false)}
      // A tap on the cover takes the focus, and with it the keyboard, from nothing.
      onMouseDown={(event) => event.target === event.currentTarget && event.preventDefault()}
      onFocus={({ currentTarget, target, relatedTarget }) => {
        if (!currentTarget.contains(target)) return;
        if (onTop) focused.current = { element: target, focusVisible: target.matches(":focus-visible") };
        else giveFocusBack(target, relatedTarget);
      }}
    >
      <div ref={content} className={styles.content} tabIndex={-1}>
        <RouteContext value={route}>
          {isDrawn && <RouteContent route={route} resolveScreen={resolveScreen} onReady={onReady} />}
        </RouteContext>
      </div>
    </div>
  );
}

/**
 * Where the browser leaves out what is covered, nobody gets there. `inert` would do the same, but gives every element
 * a new style, for which the screen that was asked for would have to wait.
 */
const leavesOutCovered = CSS.supports("content-visibility", "hidden");

/** What lies under another layer doesn't keep the focus that it is given, such as by a menu that closes. */
function giveFocusBack(taker: HTMLElement, last: EventTarget | null): void {
  if (last instanceof HTMLElement && !last.closest("[data-route][aria-hidden]")) {
    last.focus({ preventScroll: true });
  } else taker.blur();
}

/** Puts the focus where it was in this layer; in a new one on its name. Gives back what ends the waiting for that. */
function returnFocus(layer: HTMLElement, last: Focused | null, ready: boolean): (() => void) | undefined {
  const box = layer.querySelector<HTMLElement>("[tabindex]")!;
  const { activeElement } = document;
  if (activeElement !== box && layer.contains(activeElement)) return undefined;
  if (last?.element.isConnected && last.element !== box && !opensKeyboard(last.element)) {
    last.element.focus({ preventScroll: true, focusVisible: last.focusVisible });
    return undefined;
  }
  if (ready) return focusName(layer, box);
  // A screen whose code is there is ready in a moment, and takes the focus then.
  const waiting = setTimeout(() => box.focus({ preventScroll: true }));
  return () => clearTimeout(waiting);
}

/** The name may come later than the layer, and be drawn anew with what has loaded, until the user goes on from there. */
function focusName(layer: HTMLElement, box: HTMLElement): () => void {
  let name = box;
  const focus = () => {
    name =
      layer.querySelector<HTMLElement>("[role$=dialog], h1") ??
      layer.querySelector<HTMLElement>("h2, h3") ??
      box;
    name.tabIndex = -1;
    name.focus({ preventScroll: true });
  };
  const changes = new MutationObserver(() => {
    if (document.activeElement !== (name.isConnected ? name : document.body)) changes.disconnect();
    else if (name === box || !name.isConnected) focus();
  });
  focus();
  changes.observe(layer, { childList: true, subtree: true });
  return () => changes.disconnect();
}

/**
 * Layers leave by transitions. What else moves, such as a spinner or the pressed button's answer to the finger, holds
 * nobody up, and in a covered layer nothing moves.
 */
async function exitTransitions(layer: HTMLElement, covered: boolean): Promise<void> {
  const running = layer
    .getAnimations({ subtree: !covered })
    .filter((animation) => animation instanceof CSSTransition);
  await Promise.allSettled(running.map((animation) => animation.finished));
}
