import { type Dispatch, type SetStateAction, useState } from "react";
import { useUnsavedNotice } from "./use_unsaved_notice";

/**
 * A setting that a dialog or a page lets its user choose, which counts when its button closes it with a result. Whoever
 * changes it and leaves by Back or by a tap beside it is told that it doesn't. What only fills a field of the screen below
 * needs no such message: he sees there that nothing has changed.
 */
export function useChoice<Value>(initial: Value | (() => Value)): [Value, Dispatch<SetStateAction<Value>>] {
  const [value, setValue] = useState(initial);
  const [first] = useState(value);
  useUnsavedNotice(() => JSON.stringify(value) !== JSON.stringify(first), "تغییر شما ذخیره نشد.");
  return [value, setValue];
}
