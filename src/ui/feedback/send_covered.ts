import { showLoadingDialog } from "./loading_dialog";
import { showFailure } from "./show_request_failure";

interface CoverOptions {
  /** What is done meanwhile. */
  message?: string;
  /** Says why it failed, in place of the usual message. */
  onFailure?: (error: unknown) => void;
  /** For what changes nothing: the user may go back meanwhile, and there is no answer either. */
  allowBack?: boolean;
}

/** Covers the screen while a tap's request runs and says why it failed; then there is no answer. */
export async function sendCovered<Answer>(
  send: (signal: AbortSignal) => Promise<Answer>,
  { message, onFailure = showFailure, allowBack = false }: CoverOptions = {},
): Promise<{ readonly answer: Answer } | undefined> {
  const loading = showLoadingDialog({ message, allowBack });
  const leaving = new AbortController();
  if (allowBack) void loading.closed.then(() => leaving.abort());
  try {
    const answer = await send(leaving.signal);
    if (leaving.signal.aborted) return undefined;
    loading.close();
    return { answer };
  } catch (error) {
    if (leaving.signal.aborted) return undefined;
    loading.close();
    onFailure(error);
    return undefined;
  }
}
