import type { ChangeEvent } from "react";
import { showToastMessage } from "../feedback/toast";

/** The `onChange` of a field of several lines that takes no more than so many. It tells why more change nothing. */
export const takeLines =
  (mostLines: number, onChange: (text: string) => void) =>
  ({ target }: ChangeEvent<HTMLTextAreaElement>) => {
    if (target.value.split("\n").length <= mostLines) onChange(target.value);
    else showToastMessage(`بیشتر از ${mostLines} سطر جا نمی‌شود.`);
  };
