import { setTimeout as wait } from "node:timers/promises";

/** What befalls files on their way, for tests. */
export interface Hindrance {
  /** Bytes a second; 0 sends none and leaves the connection open. */
  readonly fileSpeed?: number;
  /** The connection is lost at this byte of the file. What begins there or later comes through. */
  readonly fileBreaksAt?: number;
}

const piecesPerSecond = 10;

/** Sends content that begins at a byte of its file. */
export function sendHindered(
  content: Blob,
  start: number,
  { fileSpeed, fileBreaksAt = 0 }: Hindrance,
): ReadableStream<Uint8Array> {
  if (fileSpeed === undefined && fileBreaksAt <= start) return content.stream();
  const length = Math.max(Math.ceil((fileSpeed ?? Number.POSITIVE_INFINITY) / piecesPerSecond), 1);
  const breaksAt = fileBreaksAt > start ? fileBreaksAt - start : Number.POSITIVE_INFINITY;
  let place = 0;
  return new ReadableStream({
    async pull(controller) {
      if (fileSpeed === 0) return new Promise(() => {});
      if (place >= content.size) return controller.close();
      // The server ends an answer properly that fails at once.
      await wait(fileSpeed ? 1000 / piecesPerSecond : 1);
      if (place >= breaksAt) throw new Error("The connection is lost, as a test has asked for");
      const end = Math.min(place + length, breaksAt, content.size);
      controller.enqueue(new Uint8Array(await content.slice(place, end).arrayBuffer()));
      place = end;
    },
  });
}
