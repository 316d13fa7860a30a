import { afterEach, expect, it, vi } from "vitest";
import { isCompassAvailable } from "../../../platform/compass/compass";
import { CompassHolder } from "./compass_holder";

const phone = new EventTarget();
const turn = (alpha: number | null, beta = 0) =>
  phone.dispatchEvent(Object.assign(new Event("deviceorientationabsolute"), { alpha, beta }));

vi.stubGlobal("addEventListener", phone.addEventListener.bind(phone));
vi.stubGlobal("removeEventListener", phone.removeEventListener.bind(phone));
vi.stubGlobal("screen", { orientation: { angle: 0 } });
afterEach(() => vi.useRealTimers());

it("follows the phone the short way round, however often it turns", () => {
  const holder = new CompassHolder();
  // Browsers count against the clock.
  const turns = [270, 180, 90, 10, 350, 10, 350, 90].map((alpha) => {
    turn(alpha);
    return holder.state;
  });
  expect(turns).toEqual([90, 180, 270, 350, 370, 350, 370, 270]);
  turn(90, 120);
  expect(holder.state % 360).toBe(90);
  holder.close();
  turn(0);
  expect(holder.state % 360).toBe(90);
});

it.each([
  ["points somewhere", () => turn(0), true],
  ["has no direction", () => turn(null), false],
  ["stays silent", () => vi.advanceTimersByTime(2000), false],
])("knows whether there is a compass when it %s", async (_case, happen, expected) => {
  vi.useFakeTimers();
  const answer = isCompassAvailable();
  happen();
  expect(await answer).toBe(expected);
});
