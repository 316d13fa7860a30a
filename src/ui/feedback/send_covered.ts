import { showLoadingDialog } from "./loading_dialog";
import { showFailure } from "./show_request_failure";

/** Covers the screen while a tap's request runs and says why it failed; then there is no answer. */
export async function sendCovered<Answer>(
  send: () => Promise<Answer>,
): Promise<{ readonly answer: Answer } | undefined> {
  const loading = showLoadingDialog({ allowBack: false });
  try {
    const answer = await send();
    loading.close();
    return { answer };
  } catch (error) {
    loading.close();
    showFailure(error);
    return undefined;
  }
}
