/** The oldest browsers that the app works in, as the README names them. */
export const oldestBrowsers = { safari: "16.4", firefox: "121", chrome: "111" };
