/** When a moment's day is over. */
export const nextMidnight = (time: Date): Date =>
  new Date(time.getFullYear(), time.getMonth(), time.getDate() + 1);
