export interface OutgoingRequest extends RequestInit {
  /** Hears each time that more of a form has gone out. */
  readonly onProgress?: () => void;
}

/** As `fetch`, which doesn't tell how far it has come. Forms, which may hold large files, therefore go another way. */
export const sendRequest = (url: string, request: OutgoingRequest): Promise<Response> =>
  request.body instanceof FormData ? sendForm(url, request) : fetch(url, request);

const sendForm = (url: string, { method = "POST", headers, body, signal, onProgress }: OutgoingRequest) =>
  new Promise<Response>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, url);
    for (const [name, value] of new Headers(headers)) request.setRequestHeader(name, value);
    request.responseType = "blob";
    if (onProgress) request.upload.addEventListener("progress", onProgress);
    request.addEventListener("load", () => resolve(readAnswer(request)));
    request.addEventListener("error", () => reject(new TypeError("The form could not be sent")));
    request.addEventListener("abort", () => reject(signal?.reason));
    signal?.addEventListener("abort", () => request.abort());
    if (signal?.aborted) reject(signal.reason);
    else request.send(body as FormData);
  });

function readAnswer(request: XMLHttpRequest): Response {
  const headers = request.getAllResponseHeaders().trim().split("\r\n");
  const { status, response } = request;
  const isEmpty = [204, 205, 304].includes(status);
  return new Response(isEmpty ? null : response, {
    status,
    headers: headers.map((line) => line.split(/: (.*)/).slice(0, 2) as [string, string]),
  });
}
