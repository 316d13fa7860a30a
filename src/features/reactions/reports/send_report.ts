import { text } from "../../../l10n/texts";
import { createTicket, findCreatedTicket, loadActiveTicketGroups, type TicketSummary } from "../../tickets";

/** As tickets count: 1 is high, 3 low. */
const priority = 1;

const writeTicket = (subject: string, description: string) => ({
  title: text("report_violation"),
  message: `${description}\n\n${subject}`,
});

/** Reports reach the support as a ticket of the user, in the first of its groups. */
export async function sendReport(subject: string, description: string): Promise<TicketSummary> {
  const [group] = await loadActiveTicketGroups();
  if (!group) throw new Error("The support takes no tickets");
  return createTicket({ groupId: group.id, priority, ...writeTicket(subject, description) });
}

/** The report, if it is the last thing that the user has written to the support. */
export const findReport = (subject: string, description: string): Promise<TicketSummary | undefined> =>
  findCreatedTicket(writeTicket(subject, description));
