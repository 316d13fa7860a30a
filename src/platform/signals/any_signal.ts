/**
 * Aborts with the first of these signals. Browsers have their own `AbortSignal.any` since 2024 only. The signals hold
 * the new one until then, so one of them should be sure to abort.
 */
export function anySignal(signals: readonly AbortSignal[]): AbortSignal {
  const first = new AbortController();
  for (const signal of signals) {
    const abort = () => first.abort(signal.reason);
    if (signal.aborted) abort();
    else signal.addEventListener("abort", abort, { signal: first.signal });
  }
  return first.signal;
}
