import { showLoadingDialog } from "./loading_dialog";
import { showFailure } from "./show_request_failure";

interface CoverOptions {
  /** What is done meanwhile. */
  message?: string;
  /** Says why it failed, in place of the usual message. */
  onFailure?: (error: unknown) => void;
}

/** Covers the screen while a tap's request runs and says why it failed; then there is no answer. */
export async function sendCovered<Answer>(
  send: () => Promise<Answer>,
  { message, onFailure = showFailure }: CoverOptions = {},
): Promise<{ readonly answer: Answer } | undefined> {
  const loading = showLoadingDialog({ message, allowBack: false });
  try {
    const answer = await send();
    loading.close();
    return { answer };
  } catch (error) {
    loading.close();
    onFailure(error);
    return undefined;
  }
}
