/** As iPhones have it: they ask the user first, and count from north by themselves. */
interface OrientationEvent extends DeviceOrientationEvent {
  readonly webkitCompassHeading?: number | null;
}
type OrientationEventType = typeof DeviceOrientationEvent & {
  requestPermission?(): Promise<"granted" | "denied">;
};

/** The event whose directions are counted from north: iPhones have but one. */
const eventName = () =>
  "ondeviceorientationabsolute" in globalThis ? "deviceorientationabsolute" : "deviceorientation";

/** Where the upper edge of the phone points, in degrees clockwise from magnetic north, if the event tells. */
function readHeading({ webkitCompassHeading, alpha, beta, type }: OrientationEvent): number | undefined {
  if (typeof webkitCompassHeading === "number") return webkitCompassHeading;
  if (alpha === null || type !== "deviceorientationabsolute") return undefined;
  // Held upright, the phone may lean to its user, who still looks ahead. Over his head, the upper edge points backwards.
  return 360 - alpha + (Math.abs(beta ?? 0) > 135 ? 180 : 0);
}

/** Milliseconds after which a compass that says nothing counts as none. */
const patience = 2000;

/**
 * Whether the phone has a compass. It is "locked" until the user lets the app use it, which only a tap can ask him;
 * once he has refused, he isn't asked again before the browser has closed the app.
 * A browser without a compass says nothing, or gives an event without a direction.
 */
export async function findCompass(): Promise<"ready" | "missing" | "locked" | "refused"> {
  const type: OrientationEventType | undefined = globalThis.DeviceOrientationEvent;
  const permission = await type?.requestPermission?.().catch(() => "locked" as const);
  if (permission === "locked") return permission;
  if (permission === "denied") return "refused";
  const name = eventName();
  return new Promise((resolve) => {
    const end = (compass: "ready" | "missing") => {
      clearTimeout(timer);
      removeEventListener(name, hear);
      resolve(compass);
    };
    const timer = setTimeout(end, patience, "missing");
    const hear = (event: OrientationEvent) => {
      if (readHeading(event) !== undefined) end("ready");
      // Otherwise the compass only needs longer than the other sensors.
      else if (event.alpha === null) end("missing");
    };
    addEventListener(name, hear);
  });
}

/**
 * Tells where the upper edge of the screen points, in degrees clockwise from magnetic north, each time that the phone
 * turns. Gives back what ends that.
 */
export function followHeading(listener: (heading: number) => void): () => void {
  const name = eventName();
  const tell = (event: OrientationEvent) => {
    const heading = readHeading(event);
    if (heading !== undefined) listener((360 + heading + screen.orientation.angle) % 360);
  };
  addEventListener(name, tell);
  return () => removeEventListener(name, tell);
}
