const eventName = "deviceorientationabsolute";

/** Milliseconds after which a compass that says nothing counts as none. */
const patience = 2000;

/** Whether the phone has a compass. A browser without one says nothing, or gives an event without a direction. */
export async function isCompassAvailable(): Promise<boolean> {
  const first = await new Promise<DeviceOrientationEvent | undefined>((resolve) => {
    addEventListener(eventName, resolve, { once: true });
    setTimeout(resolve, patience);
  });
  return typeof first?.alpha === "number";
}

/**
 * Tells where the upper edge of the screen points, in degrees clockwise from magnetic north, each time that the phone
 * turns. Gives back what ends that.
 */
export function followHeading(listener: (heading: number) => void): () => void {
  const tell = ({ alpha, beta }: DeviceOrientationEvent) => {
    if (alpha === null) return;
    // Held over one's head, the phone's upper edge points backwards.
    const tipped = Math.abs(beta ?? 0) > 90 ? 180 : 0;
    listener((720 - alpha + tipped + screen.orientation.angle) % 360);
  };
  addEventListener(eventName, tell);
  return () => removeEventListener(eventName, tell);
}
