import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { OrganisationRepository } from "../organisation_repository";
import type { Organisation } from "../records/organisation";
import { SubscriptionsDialog } from "./subscriptions_dialog";

/** Lets the user choose of which of an organisation's categories he is told the news. */
export function openSubscriptions({ id, categories }: Organisation): Promise<void> {
  return runIfLoggedIn(async () => {
    const repository = new OrganisationRepository();
    const found = await sendCovered(() => repository.readSubscriptions(id), { allowBack: true });
    if (!found) return;
    const save = (ids: readonly number[]) => sendCovered(() => repository.saveSubscriptions(id, ids));
    showAppDialog(() => (
      <SubscriptionsDialog categories={categories} chosen={found.answer} onConfirm={save} />
    ));
  });
}
