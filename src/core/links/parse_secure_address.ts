import { parseUrl } from "../../platform/links/parse_url";
import { buildSettings } from "../build_settings";
import { webAddress } from "./web_address";

/** An address that nobody reads or changes on the way: of the web by https, or of the app's own service. */
export function parseSecureAddress(address = ""): URL | undefined {
  const url = parseUrl(address);
  const isOwnService = url?.protocol === "http:" && url.origin === buildSettings.apiOrigin;
  return url?.protocol === "https:" || isOwnService ? url : undefined;
}

/** The same for what the service links to, as it writes it. */
export const parseServiceAddress = (written?: string): URL | undefined =>
  parseSecureAddress(webAddress(written));
