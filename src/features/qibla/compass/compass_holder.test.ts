import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { findCompass } from "../../../platform/compass/compass";
import { CompassHolder } from "./compass_holder";

const phone = new EventTarget();
const tell = (name: string, values: object) => phone.dispatchEvent(Object.assign(new Event(name), values));
const turn = (alpha: number | null, beta = 0) => tell("deviceorientationabsolute", { alpha, beta });
const turnIphone = (webkitCompassHeading?: number) =>
  tell("deviceorientation", { alpha: 40, beta: 120, webkitCompassHeading });

beforeEach(() => {
  vi.stubGlobal("addEventListener", phone.addEventListener.bind(phone));
  vi.stubGlobal("removeEventListener", phone.removeEventListener.bind(phone));
  vi.stubGlobal("screen", { orientation: { angle: 0 } });
  vi.stubGlobal("ondeviceorientationabsolute", null);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** An iPhone has another event, and asks its user, who can answer a tap alone. */
function holdIphone() {
  Reflect.deleteProperty(globalThis, "ondeviceorientationabsolute");
  const requestPermission = vi.fn(async () => "granted");
  vi.stubGlobal("DeviceOrientationEvent", { requestPermission });
  return requestPermission;
}

it("follows the phone the short way round, however often it turns", () => {
  const holder = new CompassHolder();
  // Browsers count against the clock.
  const turns = [270, 180, 90, 10, 350, 10, 350, 90].map((alpha) => {
    turn(alpha);
    return holder.state;
  });
  expect(turns).toEqual([90, 180, 270, 350, 370, 350, 370, 270]);
  turn(270, 100);
  expect(holder.state % 360).toBe(90);
  turn(90, 150);
  expect(holder.state % 360).toBe(90);
  holder.close();
  turn(0);
  expect(holder.state % 360).toBe(90);
});

it("follows an iPhone, which counts with the clock", () => {
  holdIphone();
  const holder = new CompassHolder();
  turnIphone(90);
  expect(holder.state).toBe(90);
  holder.close();
});

it.each([
  ["points somewhere", () => turn(0), "ready"],
  ["has no direction", () => turn(null), "missing"],
  ["stays silent", () => vi.advanceTimersByTime(2000), "missing"],
])("knows whether there is a compass when it %s", async (_case, happen, expected) => {
  vi.useFakeTimers();
  const answer = findCompass();
  await Promise.resolve();
  happen();
  expect(await answer).toBe(expected);
});

it("asks an iPhone's user", async () => {
  const requestPermission = holdIphone();
  requestPermission.mockRejectedValueOnce(new DOMException("", "NotAllowedError"));
  expect(await findCompass()).toBe("locked");
  requestPermission.mockResolvedValueOnce("denied");
  expect(await findCompass()).toBe("refused");
  const answer = findCompass();
  await new Promise((resolve) => setTimeout(resolve));
  turnIphone();
  turnIphone(10);
  expect(await answer).toBe("ready");
});
