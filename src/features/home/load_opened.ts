import { text } from "../../l10n/first_texts";
import { showToastMessage } from "../../ui/feedback/toast";
import { waitVisibly } from "../../ui/feedback/wait_visibly";

/** Loads the code of what a tap opens. There is none when it can't be had, which the user is told, or when he left. */
export async function loadOpened<Code>(load: () => Promise<Code>): Promise<Code | undefined> {
  try {
    return (await waitVisibly(load()))?.answer;
  } catch {
    showToastMessage(text("connection_error"), 3000);
    return undefined;
  }
}
