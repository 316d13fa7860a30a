/** The numbers at which a counter rings. */
export const milestones: readonly number[] = [
  14, 40, 70, 100, 110, 313, 500, 1000, 1100, 2000, 3000, 4000, 5000, 10_000,
];
