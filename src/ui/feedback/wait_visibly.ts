import type { Route } from "../../core/navigation/navigator";
import { showLoadingDialog } from "./loading_dialog";

/** A shorter wait than this needs no sign of it. */
const unnoticed = 300;

/**
 * Waits for what a tap needs before it opens anything, and says so when that takes long. Going back then means that
 * nothing shall open any more: there is no answer.
 */
export async function waitVisibly<Answer>(
  work: Promise<Answer>,
): Promise<{ readonly answer: Answer } | undefined> {
  let dialog: Route<void> | undefined;
  const timer = setTimeout(() => {
    dialog = showLoadingDialog();
  }, unnoticed);
  try {
    const answer = await work;
    return dialog && !dialog.isOpen ? undefined : { answer };
  } finally {
    clearTimeout(timer);
    dialog?.close();
  }
}
