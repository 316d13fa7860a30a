import { ApiClient } from "../../../core/api/api_client";
import { ticketApiGroup } from "../../../core/api/api_groups";
import { buildApiUrl } from "../../../core/api/api_url";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { text } from "../../../l10n/texts";

/** As tickets count: 1 is high, 3 low. */
const priority = 1;

/** Reports reach the support as a ticket of the user, in the first of its groups. */
export async function sendReport(subject: string, description: string): Promise<void> {
  const client = serviceRegistry.get(ApiClient);
  const groups = await client.getApiRequest(buildApiUrl(ticketApiGroup, "group/groupApi/activeGroups/"));
  const [group_id] = groups.json.record("data").records("data", (group) => group.integer("id"));
  const title = text("report_violation");
  const message = `${description}\n\n${subject}`;
  const url = buildApiUrl(ticketApiGroup, "ticket/ticketApi/addTicket/");
  await client.postMultipartForm(url, { group_id, title, message, priority }, {});
}
