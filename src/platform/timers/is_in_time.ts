/** What rings later than this would mislead. */
const longestDelay = 5 * 60_000;

export const isInTime = (at: number): boolean => at > Date.now() - longestDelay;
