import { text } from "../../../l10n/texts";
import { createTicket, loadActiveTicketGroups, type TicketSummary } from "../../tickets";

/** As tickets count: 1 is high, 3 low. */
const priority = 1;

/** Reports reach the support as a ticket of the user, in the first of its groups. */
export async function sendReport(subject: string, description: string): Promise<TicketSummary> {
  const [group] = await loadActiveTicketGroups();
  if (!group) throw new Error("The support takes no tickets");
  const message = `${description}\n\n${subject}`;
  return createTicket({ groupId: group.id, priority, title: text("report_violation"), message });
}
