/** Tells why a sound has fallen silent that goes on by itself. */
export const OfflineHint = () => (
  <span role="status" dir="auto">
    در انتظار اینترنت
  </span>
);
