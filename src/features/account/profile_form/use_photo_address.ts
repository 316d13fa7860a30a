import { useEffect, useState } from "react";

/** The address under which a chosen photo can be shown as long as the component stands. */
export function usePhotoAddress(photo: File | undefined): string | undefined {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    if (!photo) return;
    const made = URL.createObjectURL(photo);
    setAddress(made);
    return () => {
      setAddress(undefined);
      URL.revokeObjectURL(made);
    };
  }, [photo]);
  return address;
}
