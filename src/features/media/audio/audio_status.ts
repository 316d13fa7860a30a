/**
 * "stopped" until a sound is started, and again after a stop; "loading" until it can be heard; "waiting" while it is
 * tried again by itself until the line comes back.
 */
export type AudioStatus = "stopped" | "loading" | "waiting" | "playing" | "paused" | "ended";

/** Whether it sounds or will do so by itself. */
export const isOn = (status: AudioStatus): boolean =>
  status === "playing" || status === "loading" || status === "waiting";
