import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import { serviceRegistry } from "../../../core/registry/service_registry";

/** The return link of the payment page names the same project. */
const donationProject = 185;

/** Gives the address of the page on which a donation of so many rials is paid. */
export async function requestDonationPage(rials: number, signal?: AbortSignal): Promise<string> {
  const client = serviceRegistry.get(ApiClient);
  const send = async (name: string, body: object) =>
    (await client.postApiRequest(buildApiUrl(`factor/factorApi/${name}/`), body, { signal })).json.record(
      "data",
    );
  const id = (await send("addFactor", { cost: rials, project_id: donationProject })).integer("id");
  if (id === undefined) throw new Error("The invoice has no number");
  const page = (await send("getCharityPaymentUrl", { id, isMobile: true })).text("redirectUrl");
  if (page === undefined) throw new Error("The invoice has no payment page");
  return page;
}
