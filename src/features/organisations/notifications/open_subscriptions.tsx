import { createRequestFailureFromException } from "../../../core/api/api_error";
import { showLoadingDialog } from "../../../ui/feedback/loading_dialog";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showRequestFailure } from "../../../ui/feedback/show_request_failure";
import { OrganisationRepository } from "../organisation_repository";
import type { Organisation } from "../records/organisation";
import { SubscriptionsDialog } from "./subscriptions_dialog";

/** Lets the user choose of which of an organisation's categories he is told the news. */
export function openSubscriptions({ id, categories }: Organisation): Promise<void> {
  return runIfLoggedIn(async () => {
    const repository = new OrganisationRepository();
    const chosen = await waitFor(() => repository.readSubscriptions(id));
    if (!chosen) return;
    const save = (ids: readonly number[]) => waitFor(() => repository.saveSubscriptions(id, ids));
    showAppDialog(() => <SubscriptionsDialog categories={categories} chosen={chosen} onConfirm={save} />);
  });
}

/** Covers the screen while a request runs, and says why it failed. */
async function waitFor<Result>(send: () => Promise<Result>): Promise<Result | undefined> {
  const loading = showLoadingDialog();
  try {
    return await send();
  } catch (error) {
    showRequestFailure(createRequestFailureFromException(error));
    return undefined;
  } finally {
    loading.close();
  }
}
