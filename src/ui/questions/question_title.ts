import { text } from "../../l10n/texts";

/** Such as "سوال 3 از 10". */
export const questionTitle = ({ number }: { number: number }, count: number): string =>
  `${text("question")} ${number} ${text("from")} ${count}`;
