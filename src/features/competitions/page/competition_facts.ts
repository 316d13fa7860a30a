import { text } from "../../../l10n/texts";
import type { Competition } from "../records/competition";

/** What isn't known is a dash. */
export const writeMinutes = ({ minutes }: Competition): string =>
  minutes === undefined ? "—" : `${minutes} ${text("minutes")}`;

export const writeQuestionCount = (count: number | undefined): string =>
  count === undefined ? "—" : `${count} ${text("question")}`;
