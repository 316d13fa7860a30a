import { useState } from "react";

/**
 * For a field of digits whose number is kept elsewhere, where 0 counts as none. The field shows what is typed: whoever
 * makes 2000 of 1000 at its front has 000 meanwhile.
 */
export function useNumber(number: number | undefined, onChange: (number: number | undefined) => void) {
  const [typed, setTyped] = useState("");
  const read = (digits: string) => Number(digits) || undefined;
  return {
    value: read(typed) === number ? typed : String(number ?? ""),
    onChange: (digits: string) => {
      setTyped(digits);
      onChange(read(digits));
    },
    onBlur: () => setTyped(""),
  };
}
