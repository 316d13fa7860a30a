/** The answer with a picture, drawn here or of another kind, which never changes under its address. */
export const answerWithPicture = (
  picture: string | Uint8Array<ArrayBuffer>,
  type = "image/svg+xml",
): Response =>
  new Response(picture, {
    headers: {
      "content-type": type,
      "content-length": String(Buffer.byteLength(picture)),
      "cache-control": "public, max-age=31536000, immutable",
    },
  });
