import { untilIdle } from "../../../platform/idle/until_idle";

const longestWait = 3000;

let settle: () => void;
const shown = new Promise<void>((resolve) => {
  settle = resolve;
});
let loaded: Promise<void> | undefined;

/** Told by the page once it shows more than its skeleton. */
export async function tellHomePageShown(): Promise<void> {
  const pictures = [...document.images].filter(({ complete, loading }) => !complete && loading === "eager");
  await Promise.allSettled(pictures.map((picture) => picture.decode()));
  await untilIdle(1000);
  settle();
}

/**
 * For what would take the network and the processor from the app's first page: settles once that stands with its
 * data and its first picture, or when the service keeps it waiting. All who ask share the one wait.
 */
export function homePageLoaded(): Promise<void> {
  loaded ??= Promise.race([shown, new Promise<void>((resolve) => setTimeout(resolve, longestWait))]);
  return loaded;
}
