/** The answer with a drawn picture, which never changes under its address. */
export const answerWithPicture = (picture: string): Response =>
  new Response(picture, {
    headers: { "content-type": "image/svg+xml", "cache-control": "public, max-age=31536000, immutable" },
  });
