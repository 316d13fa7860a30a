import { text } from "../../../l10n/texts";
import { createTicket, loadActiveTicketGroups } from "../../tickets";

/** As tickets count: 1 is high, 3 low. */
const priority = 1;

/** Reports reach the support as a ticket of the user, in the first of its groups. */
export async function sendReport(subject: string, description: string): Promise<void> {
  const [group] = await loadActiveTicketGroups(new AbortController().signal);
  if (!group) throw new Error("The support takes no tickets");
  const message = `${description}\n\n${subject}`;
  await createTicket({ groupId: group.id, title: text("report_violation"), message, priority });
}
