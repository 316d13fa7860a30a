const longestWait = 3000;

let settle: () => void;
const loaded = new Promise<void>((resolve) => {
  settle = resolve;
});

/** Told by the page once it shows more than its skeleton. */
export async function tellHomePageShown(): Promise<void> {
  const pictures = [...document.images].filter(({ complete, loading }) => !complete && loading === "eager");
  await Promise.allSettled(pictures.map((picture) => picture.decode()));
  requestIdleCallback(settle, { timeout: 1000 });
}

/**
 * For what would take the network and the processor from the app's first page: settles once that stands with its
 * data and its first picture, or when the service keeps it waiting.
 */
export const homePageLoaded = (): Promise<void> =>
  Promise.race([loaded, new Promise<void>((resolve) => setTimeout(resolve, longestWait))]);
