/**
 * The answer with a file, or with the part of it that the request's header "Range" asks for. `readContent` may
 * give the bytes in a way of its own; it is told where in the file they begin.
 */
export function answerWithFile(
  request: Request,
  file: Blob,
  headers: Readonly<Record<string, string>> = {},
  readContent: (content: Blob, start: number) => BodyInit = (content) => content.stream(),
): Response {
  const range = readRange(request.headers.get("range"), file.size);
  const { start, end } = range ?? { start: 0, end: file.size };
  const lengths = { "accept-ranges": "bytes", "content-length": String(Math.max(end - start, 0)) };
  if (range && start >= end) {
    const refusal = { ...lengths, "content-length": "0", "content-range": `bytes */${file.size}` };
    return new Response(null, { status: 416, headers: refusal });
  }
  const part: Record<string, string> = range
    ? { "content-range": `bytes ${start}-${end - 1}/${file.size}` }
    : {};
  return new Response(request.method === "HEAD" ? null : readContent(file.slice(start, end), start), {
    status: range ? 206 : 200,
    headers: { "content-type": file.type, ...lengths, ...part, ...headers },
  });
}

/** The first byte that is asked for and the one after the last; nothing for the whole file. */
function readRange(header: string | null, size: number): { start: number; end: number } | undefined {
  const [, first = "", last = ""] = /^bytes=(\d*)-(\d*)$/.exec(header ?? "") ?? [];
  if (!first && !last) return undefined;
  if (!first) return { start: Math.max(size - Number(last), 0), end: size };
  return { start: Number(first), end: last ? Math.min(Number(last) + 1, size) : size };
}
