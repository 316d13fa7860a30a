/** The answer with a drawn picture, which never changes under its address. */
export const answerWithPicture = (picture: string): Response =>
  new Response(picture, {
    headers: {
      "content-type": "image/svg+xml",
      "content-length": String(Buffer.byteLength(picture)),
      "cache-control": "public, max-age=31536000, immutable",
    },
  });
