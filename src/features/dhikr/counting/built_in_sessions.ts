import { dhikrOfTheDay, salawat } from "../../calendar";
import { type CountingSession, plainSession, tasbihatSession } from "./counting_session";

export const builtInDhikr = ["daily", "salawat", "tasbihat"] as const;
export type BuiltInDhikr = (typeof builtInDhikr)[number];

/** What everybody can count without saving a dhikr first. */
export function builtInSession(dhikr: BuiltInDhikr): CountingSession {
  if (dhikr === "tasbihat") return tasbihatSession();
  return plainSession(dhikr === "daily" ? dhikrOfTheDay(new Date()) : salawat);
}
