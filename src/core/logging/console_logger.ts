/** The console with the two levels that the app uses. */
export const consoleLogger = {
  info(message: string): void {
    console.info(message);
  },
  error(message: string): void {
    console.error(message);
  },
};
