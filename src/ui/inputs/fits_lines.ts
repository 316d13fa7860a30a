import { showToastMessage } from "../feedback/toast";

/** Whether a field takes a text with so many lines. Where it doesn't, the user is told why nothing has changed. */
export function fitsLines(text: string, mostLines: number): boolean {
  const fits = text.split("\n").length <= mostLines;
  if (!fits) showToastMessage(`بیشتر از ${mostLines} سطر جا نمی‌شود.`);
  return fits;
}
