/**
 * "stopped" until a sound is started, and again after a stop; "loading" until it can be heard; "waiting" while it is
 * tried again by itself until the line comes back.
 */
export type AudioStatus = "stopped" | "loading" | "waiting" | "playing" | "paused" | "ended";

/** Whether it can't be heard yet, but will be by itself. */
export const isOnItsWay = (status: AudioStatus): boolean => status === "loading" || status === "waiting";

/** Whether it sounds or will do so by itself. */
export const isOn = (status: AudioStatus): boolean => status === "playing" || isOnItsWay(status);
