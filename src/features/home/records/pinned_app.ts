import type { JsonRecord } from "../../../core/api/json_record";
import { type HomeApp, homeAppToJson, readHomeApp } from "./home_app";

/** An app in the row at the top of the home page. */
export interface PinnedApp extends HomeApp {
  /** Pinned by the service for everyone. These do not count towards the user's limit. */
  readonly byOperator: boolean;
}

export const mostOwnPins = 8;

export const isPinLimitReached = (pins: readonly PinnedApp[]): boolean =>
  pins.filter(({ byOperator }) => !byOperator).length >= mostOwnPins;

/** The operator's first pin stays where it is. */
export const isFixedPin = ({ byOperator, weight }: PinnedApp): boolean => byOperator && weight === 1;

/** The service and the stored copy have the same form. */
export function readPinnedApp(json: JsonRecord, byOperator = false): PinnedApp | undefined {
  const app = readHomeApp(json.record("app"));
  return (
    app && {
      ...app,
      weight: json.integer("weight") ?? 0,
      byOperator: json.flag("isAdminPinned") ?? byOperator,
    }
  );
}

export const pinnedAppToJson = (pin: PinnedApp): object => ({
  weight: pin.weight,
  isAdminPinned: pin.byOperator,
  app: homeAppToJson(pin),
});
