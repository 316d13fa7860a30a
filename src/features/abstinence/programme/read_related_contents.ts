import { ContentRepository, type ContentSummary } from "../../content";

const pauses = [2000, 6000];

/** The contents that go with a programme, in another order each time. What fails is tried again after a while. */
export async function readRelatedContents(
  tagNames: readonly string[],
  signal: AbortSignal,
): Promise<ContentSummary[]> {
  for (const pause of pauses) {
    try {
      return await readOnce(tagNames, signal);
    } catch {
      signal.throwIfAborted();
      await new Promise((resolve) => setTimeout(resolve, pause));
      signal.throwIfAborted();
    }
  }
  return readOnce(tagNames, signal);
}

async function readOnce(tagNames: readonly string[], signal: AbortSignal): Promise<ContentSummary[]> {
  const contents = await new ContentRepository().readTagged(tagNames, signal);
  for (let last = contents.length - 1; last > 0; last -= 1) {
    const other = Math.floor(Math.random() * (last + 1));
    [contents[last], contents[other]] = [contents[other]!, contents[last]!];
  }
  return contents;
}
