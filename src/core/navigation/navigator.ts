import { StateHolder } from "../state/state_holder";
import { type HistoryPort, HistoryStack } from "./history_stack";

/**
 * The screens that can be opened by name. `src/screens.ts` fills it with what each takes and gives back.
 * A feature opens another's screen through its name here and never imports it.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the table of screens
export interface ScreenTypes {}

/** What a screen takes when it is opened and gives back when it closes. */
export interface ScreenType<Arguments = undefined, Result = undefined> {
  arguments: Arguments;
  result: Result;
}

export type ScreenName = keyof ScreenTypes & string;
type ScreenArguments<Name extends ScreenName> =
  ScreenTypes[Name] extends ScreenType<infer A, unknown> ? A : never;
type ScreenResult<Name extends ScreenName> =
  ScreenTypes[Name] extends ScreenType<infer _, infer R> ? R : never;
type OpenValues<Name extends ScreenName> =
  undefined extends ScreenArguments<Name>
    ? [values?: ScreenArguments<Name>]
    : [values: ScreenArguments<Name>];

/** The screens that can be opened with these values; without any when left out. */
export type ScreenTaking<Values = undefined> = {
  [Name in ScreenName]: Values extends ScreenArguments<Name> ? Name : never;
}[ScreenName];

/** A screen that something leads to, with what it is to show: nothing, what a number stands for, or all it takes. */
export type ScreenTarget =
  | { readonly screen: ScreenTaking; readonly values?: undefined }
  | { readonly screen: ScreenTaking<{ id: number }>; readonly values: { readonly id: number } }
  | {
      [Name in ScreenName]: { readonly screen: Name; readonly values: ScreenArguments<Name> };
    }[ScreenName];

/** A notice is a dialog about something else than the screen below it. */
type RouteKind = "screen" | "dialog" | "sheet" | "notice";

/**
 * One thing on the stack: a screen, a dialog or a sheet. It closes itself, a screen also the dialogs and sheets that
 * were opened from it. Closing it twice does nothing.
 */
export class Route<Result = unknown> {
  readonly id: number;
  readonly kind: RouteKind;
  readonly name: string;
  /** What the view of this route draws from: a screen's arguments, or the overlay's drawing function. */
  readonly content: unknown;
  /** Settles when the route has closed: with its result, or with nothing when the user went back. */
  readonly closed: Promise<Result | undefined>;
  readonly #navigator: Navigator;
  readonly #guards: Array<() => boolean> = [];
  #settle!: (result: Result | undefined) => void;

  constructor(navigator: Navigator, id: number, kind: RouteKind, name: string, content: unknown) {
    this.#navigator = navigator;
    this.id = id;
    this.kind = kind;
    this.name = name;
    this.content = content;
    this.closed = new Promise((resolve) => {
      this.#settle = resolve;
    });
  }

  get isOpen(): boolean {
    return this.#navigator.state.includes(this as Route);
  }

  get isOnTop(): boolean {
    return this.#navigator.top === (this as Route);
  }

  /** Closes this route wherever it lies on the stack. The first screen stays. */
  readonly close = (result?: Result): void => {
    this.#navigator.remove(this as Route, result);
  };

  /**
   * Asked, newest first, before the system's back closes the route: a guard that closes something of its own
   * (a search, a selection) answers false, and the route stays.
   */
  addBackGuard(guard: () => boolean): () => void {
    this.#guards.push(guard);
    return () => {
      const place = this.#guards.indexOf(guard);
      if (place >= 0) this.#guards.splice(place, 1);
    };
  }

  /** For the navigator: whether the back key may close the route now. */
  mayClose(): boolean {
    return [...this.#guards].reverse().every((guard) => guard());
  }

  /** For the navigator: hands the result to whoever waits for it. */
  finish(result: Result | undefined): void {
    this.#settle(result);
  }
}

/** The one stack of screens, dialogs and sheets. The system's back closes exactly what is on top. */
export class Navigator extends StateHolder<readonly Route[]> {
  readonly #history: HistoryStack;
  #lastId = 0;
  /** Has the code of a screen loaded that will probably be opened next. Who draws the screens sets it. */
  expectScreen: (name: ScreenName) => void = () => {};

  constructor(port: HistoryPort) {
    super([]);
    this.#history = new HistoryStack(port, () => this.back());
  }

  get top(): Route | undefined {
    return this.state.at(-1);
  }

  get topScreen(): Route | undefined {
    return this.state.findLast((route) => route.kind === "screen");
  }

  /** Opens a screen on top and gives its result once it has closed. */
  pushScreenRoute<Name extends ScreenName>(
    name: Name,
    ...[values]: OpenValues<Name>
  ): Promise<ScreenResult<Name> | undefined> {
    return this.open<ScreenResult<Name>>("screen", name, values).closed;
  }

  /** Opens a screen in place of the one on top: its opener gets no result and back does not lead there. */
  replaceScreen<Name extends ScreenName>(
    name: Name,
    ...[values]: OpenValues<Name>
  ): Promise<ScreenResult<Name> | undefined> {
    const replaced = this.topScreen ? this.#withOverlays(this.topScreen) : [];
    return this.#add<ScreenResult<Name>>("screen", name, values, replaced).closed;
  }

  /** Opens a screen as the only one. */
  resetToScreen<Name extends ScreenName>(name: Name, ...[values]: OpenValues<Name>): void {
    this.#add("screen", name, values, this.state);
  }

  /** Puts a screen, a dialog or a sheet on the stack and gives its handle. */
  open<Result>(kind: RouteKind, name: string, content: unknown): Route<Result> {
    return this.#add<Result>(kind, name, content, []);
  }

  /** Opens what a link leads to. The first screen is not opened again: everything above it closes. */
  openTarget({ screen, values }: ScreenTarget): void {
    if (this.state[0]?.name === screen) this.returnToFirstScreen();
    else this.open("screen", screen, values);
  }

  returnToFirstScreen(): void {
    this.#drop(this.state.slice(1));
  }

  /** Closes the screens of this name that lie on top, with what is above them. */
  closeTopScreensNamed(name: ScreenName): void {
    while (this.topScreen?.name === name && this.topScreen !== this.state[0]) {
      this.remove(this.topScreen);
    }
  }

  remove(route: Route, result?: unknown): void {
    if (this.state.indexOf(route) > 0) this.#drop(this.#withOverlays(route), result);
  }

  /** The system's back: true when something was closed or a guard used it, false when the app may be left. */
  back(): boolean {
    const top = this.top;
    if (!top) return false;
    if (!top.mayClose()) return true;
    if (this.state.length < 2) return false;
    this.#drop([top]);
    return true;
  }

  /** A screen with the dialogs and sheets that were opened from it; any other route alone. */
  #withOverlays(route: Route): readonly Route[] {
    if (route.kind !== "screen") return [route];
    const above = this.state.slice(this.state.indexOf(route) + 1);
    const next = above.findIndex(({ kind }) => kind === "screen");
    const overlays = next < 0 ? above : above.slice(0, next);
    return [route, ...overlays.filter(({ kind }) => kind !== "notice")];
  }

  #add<Result>(kind: RouteKind, name: string, content: unknown, replaced: readonly Route[]): Route<Result> {
    this.#lastId += 1;
    const route = new Route<Result>(this, this.#lastId, kind, name, content);
    this.#show([...this.state.filter((other) => !replaced.includes(other)), route as Route]);
    for (const other of [...replaced].reverse()) other.finish(undefined);
    return route;
  }

  /** The result is that of the lowest. */
  #drop(routes: readonly Route[], result?: unknown): void {
    if (routes.length === 0) return;
    this.#show(this.state.filter((route) => !routes.includes(route)));
    for (const route of routes.slice(1).reverse()) route.finish(undefined);
    routes[0]!.finish(result);
  }

  #show(routes: readonly Route[]): void {
    this.emit(routes);
    this.#history.setDepth(routes.length);
  }

  override close(): void {
    this.#history.close();
    super.close();
  }
}
