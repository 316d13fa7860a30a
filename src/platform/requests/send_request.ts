export interface OutgoingRequest extends RequestInit {
  /** Hears each time that more of a form has gone out. */
  readonly onProgress?: () => void;
}

/** As `fetch`, which doesn't tell how far it has come. Forms, which may hold large files, therefore go another way. */
export const sendRequest = (url: string, request: OutgoingRequest): Promise<Response> =>
  request.body instanceof FormData ? sendForm(url, request) : fetch(url, request);

async function sendForm(
  url: string,
  { method = "POST", headers, body, signal, onProgress }: OutgoingRequest,
): Promise<Response> {
  signal?.throwIfAborted();
  const request = new XMLHttpRequest();
  request.open(method, url);
  for (const [name, value] of new Headers(headers)) request.setRequestHeader(name, value);
  request.responseType = "blob";
  if (onProgress) request.upload.addEventListener("progress", onProgress);
  signal?.addEventListener("abort", () => request.abort());
  await new Promise((resolve, reject) => {
    request.addEventListener("load", resolve);
    request.addEventListener("error", () => reject(new TypeError("The form could not be sent")));
    request.addEventListener("abort", () => reject(signal?.reason));
    request.send(body as FormData);
  });
  return readAnswer(request);
}

function readAnswer(request: XMLHttpRequest): Response {
  const { status, response } = request;
  const isEmpty = [204, 205, 304].includes(status);
  const headers = new Headers();
  for (const [, name, value] of request.getAllResponseHeaders().matchAll(/^(.+?): (.*)$/gm)) {
    headers.append(name!, value!);
  }
  return new Response(isEmpty ? null : response, { status, headers });
}
