import { useState } from "react";

/** The one field of a dialog: what it takes, and what says that its text is wrong, until that changes. */
export function useField(initial = "") {
  const [value, setValue] = useState(initial);
  const [error, setError] = useState<string>();
  const onChange = (typed: string) => {
    setValue(typed);
    setError(undefined);
  };
  return { field: { value, error, onChange }, setError };
}
