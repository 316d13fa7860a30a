import { useEffect, useState } from "react";
import { onInternetConnected } from "../../platform/connectivity/connectivity";

/** How far a picture is, with the events that tell it. One that fails is tried again when a connection comes back. */
export function usePictureLoad() {
  const [status, setStatus] = useState<"loading" | "loaded" | "failed">("loading");
  useEffect(() => {
    if (status === "failed") return onInternetConnected(() => setStatus("loading"));
  }, [status]);
  return { status, onLoad: () => setStatus("loaded"), onError: () => setStatus("failed") };
}
