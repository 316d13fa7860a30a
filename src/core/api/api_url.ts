import { currentLanguage } from "../../l10n/language";
import { buildSettings } from "../build_settings";

type QueryValue = string | number | boolean | null | undefined;

/** Parameters of an address. A list repeats its key; what is null or undefined is left out. */
export type QueryParameters = Readonly<Record<string, QueryValue | readonly QueryValue[]>>;

/**
 * The address of an endpoint by its path, such as "doubt/doubtApi/getDoubts/". One that begins with a slash doesn't lie
 * under "v1", as the others do. `lang` tells the service the app's language, where its answer depends on it.
 */
export function buildApiUrl(path: string, { lang = false } = {}): string {
  const url = buildSettings.apiOrigin + (path.startsWith("/") ? path : `/v1/${path}`);
  const language = currentLanguageIndex();
  return lang && language !== 3 ? appendQueryParametersToUri(url, { lang: language }) : url;
}

/** The language in use as the service counts: 0 English, 1 Arabic, 2 Urdu, 3 any other. */
export function currentLanguageIndex(): number {
  const place = ["en", "ar", "ur"].indexOf(currentLanguage().code);
  return place < 0 ? 3 : place;
}

/** The address with more parameters. One that it already has keeps its place and takes the new value. */
export function appendQueryParametersToUri(uri: string, parameters: QueryParameters): string {
  const url = new URL(uri);
  const own = [...url.searchParams.keys()].map((key) => [key, url.searchParams.getAll(key)] as const);
  const all = new Map<string, QueryValue | readonly QueryValue[]>([...own, ...Object.entries(parameters)]);
  const pairs = [...all].flatMap(([key, value]) =>
    [value]
      .flat()
      .filter((one) => one !== null && one !== undefined)
      .map((one) => `${escapeDelimiters(key)}=${escapeDelimiters(String(one))}`),
  );
  url.search = pairs.join("&");
  return url.href;
}

/** Blanks and letters beyond ASCII are left to the URL itself. */
const escapeDelimiters = (text: string): string => text.replace(/[%&=+#]/g, encodeURIComponent);
