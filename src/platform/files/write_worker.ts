import { BrowserFiles } from "./browser_files";
import type { WantedFile, WriteFailure } from "./window_files";

self.onmessage = async ({ data: { path, content } }: MessageEvent<WantedFile>) => {
  let failure: WriteFailure;
  try {
    await new BrowserFiles().write(path, content);
  } catch (error) {
    const { name, message } = error as Error;
    failure = { name, message };
  }
  self.postMessage(failure);
};
