/**
 * React draws when a message reaches it that it has sent to itself. Safari's engine loses the one that is underway
 * when the user goes to another page, and React would wait for it for ever once he is back. It prefers a
 * `setImmediate` where there is one, and this one sends again what may be lost. Called before React loads.
 */
export function provideSetImmediate(): void {
  const { port1, port2 } = new MessageChannel();
  const waiting: (() => void)[] = [];
  port1.onmessage = () => waiting.shift()?.();
  const setImmediate = <Values extends unknown[]>(work: (...values: Values) => void, ...values: Values) => {
    waiting.push(() => work(...values));
    port2.postMessage(undefined);
  };
  Object.assign(globalThis, { setImmediate });
  addEventListener("pageshow", () => {
    for (const _ of waiting) port2.postMessage(undefined);
  });
}
