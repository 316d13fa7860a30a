/** In degrees, north and east positive. */
export interface Position {
  readonly latitude: number;
  readonly longitude: number;
}

/** Milliseconds. Indoors a phone may never find out where it is. */
const timeLimit = 30_000;

/**
 * Where the phone is, to about a street. Asks the user, unless he has decided already. Throws the browser's own error
 * when that can't be had.
 */
export function readPosition(): Promise<Position> {
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      { timeout: timeLimit },
    ),
  );
}

/** Whether that was the user's own doing. */
export const isPositionRefused = (error: unknown): boolean =>
  // Its only error with this number; the class itself is not everywhere.
  (error as Partial<GeolocationPositionError> | undefined)?.code === 1;

/** Whether the app may know where the phone is. Never asks the user. */
export const readPositionPermission = async (): Promise<PermissionState> => (await queryPermission()).state;

/** Asks the user, unless he has decided already, and gives what holds then: "prompt" when he has not answered. */
export async function requestPositionPermission(): Promise<PermissionState> {
  const permission = await queryPermission();
  if (permission.state === "prompt") {
    // Browsers ask only when the position itself is wanted. The answer is there long before that.
    await new Promise<unknown>((resolve) => {
      permission.addEventListener("change", resolve, { once: true });
      readPosition().then(resolve, resolve);
    });
  }
  return permission.state;
}

const queryPermission = () => navigator.permissions.query({ name: "geolocation" });
