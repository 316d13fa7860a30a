import { useEffect, useState } from "react";
import { readRemoteFileSize } from "./remote_file_size";

/** How large a file on the web is, once its server has told. */
export function useFileSize(address: string): number | "asking" | "unknown" {
  const [size, setSize] = useState<number | "asking" | "unknown">("asking");
  useEffect(() => {
    let isShown = true;
    setSize("asking");
    void readRemoteFileSize(address).then((answer) => {
      if (isShown) setSize(answer ?? "unknown");
    });
    return () => {
      isShown = false;
    };
  }, [address]);
  return size;
}
