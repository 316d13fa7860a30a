/** In degrees, north and east positive. */
export interface Position {
  readonly latitude: number;
  readonly longitude: number;
}

/** Milliseconds. Indoors a phone may never find out where it is. */
const timeLimit = 30_000;

/** So long, in milliseconds, the position that an answer came with is good for whoever wants one next. */
const freshness = 60_000;

let answered: { readonly position: Promise<Position>; readonly time: number } | undefined;
/** The user has said yes; perhaps for this time only, and then some browsers go on to say "prompt". */
let isAllowed = false;

/**
 * Where the phone is, to about a street. Asks the user, unless he has decided already. Throws the browser's own error
 * when that can't be had.
 */
export function readPosition(): Promise<Position> {
  // A browser that was answered for this time only may ask again for the next one.
  const { position, time = 0 } = answered ?? {};
  answered = undefined;
  return position && Date.now() - time < freshness ? position : askBrowser();
}

function askBrowser(): Promise<Position> {
  return new Promise((resolve, reject) => {
    // The browser's limit begins with the user's answer, and some apps never ask him for a page in their view.
    if (!navigator.permissions) setTimeout(reject, timeLimit, new Error("Nobody has answered"));
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => {
        isAllowed = true;
        resolve({ latitude, longitude });
      },
      (error) => {
        // Whatever else goes wrong does so after his answer.
        isAllowed = !isPositionRefused(error);
        reject(error);
      },
      { timeout: timeLimit },
    );
  });
}

/** Whether that was the user's own doing. */
export const isPositionRefused = (error: unknown): boolean =>
  // Its only error with this number; the class itself is not everywhere.
  (error as Partial<GeolocationPositionError> | undefined)?.code === 1;

/** Whether the app may know where the phone is. Never asks the user. */
export const readPositionPermission = async (): Promise<PermissionState> => stateOf(await queryPermission());

/** Asks the user, unless he has decided already, and gives what holds then: "prompt" when he has not answered. */
export async function requestPositionPermission(): Promise<PermissionState> {
  const permission = await queryPermission();
  if (stateOf(permission) === "prompt") {
    // Browsers ask only when the position itself is wanted. The answer is there long before that.
    const position = askBrowser();
    answered = { position, time: Date.now() };
    await new Promise<unknown>((resolve) => {
      permission?.addEventListener("change", resolve, { once: true });
      position.then(resolve, resolve);
    });
  }
  return stateOf(permission);
}

function stateOf(permission: PermissionStatus | undefined): PermissionState {
  const state = permission?.state ?? "prompt";
  return state === "prompt" && isAllowed ? "granted" : state;
}

/** Nothing in Android's views, in which other apps show a link: these don't tell. */
const queryPermission = async (): Promise<PermissionStatus | undefined> =>
  navigator.permissions?.query({ name: "geolocation" });
