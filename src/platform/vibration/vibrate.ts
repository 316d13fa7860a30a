/** One vibration. Phones that have none, or do not let pages use it, stay still. */
export function vibrateForMilliseconds(milliseconds: number): void {
  navigator.vibrate?.(milliseconds);
}
