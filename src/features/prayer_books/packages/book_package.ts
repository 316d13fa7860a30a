import type { JsonRecord } from "../../../core/api/json_record";
import { type PrayerBookDatabase, prayerBookDatabases } from "../../../core/database/prayer_book_databases";
import { parseServiceAddress } from "../../../core/links/parse_secure_address";
import { text } from "../../../l10n/texts";
import type { DownloadRequest, HashAlgorithm } from "../../downloads";
import { bookLooks } from "../records/book_looks";
import { askService } from "../sources/ask_book";

/** A whole book, as the service offers it for reading without a network. */
export interface BookPackage {
  readonly book: PrayerBookDatabase;
  readonly version: number;
  readonly link: string;
  readonly hash: string;
  readonly hashAlgorithm: HashAlgorithm;
}

/** The service names a book by its place. */
const codes = Object.keys(prayerBookDatabases);

/** In the order in which they count when there are several. */
const hashAlgorithms = ["md5", "sha256", "sha1", "sha512"] as const;

/** What the service offers for a book, or why there is nothing to download. */
export async function readOfferedPackage(book: PrayerBookDatabase): Promise<BookPackage | string> {
  const path = "offlineMaker/offlineMakerApi/getOfflineSection/";
  const answer = await askService(path, { type: codes.indexOf(book) });
  return answer.has("data")
    ? readBookPackage(book, answer.record("data"))
    : text("no_offline_version_for_prayer");
}

/** A package that anybody could have changed on its way is as good as none. */
function readBookPackage(book: PrayerBookDatabase, json: JsonRecord): BookPackage | string {
  const version = Math.trunc(json.real("version") ?? 0);
  if (version <= 0) return text("no_contents_for_download");
  const link = parseServiceAddress(json.text("file"))?.href;
  const hashAlgorithm = hashAlgorithms.find((algorithm) => json.text(algorithm));
  if (!link || !hashAlgorithm) return text("no_offline_version_for_prayer");
  return { book, version, link, hashAlgorithm, hash: json.text(hashAlgorithm)! };
}

export const packageDownload = ({
  book,
  version,
  link,
  hash,
  hashAlgorithm,
}: BookPackage): DownloadRequest => ({
  link,
  folder: "prayerBooks",
  fileName: `${book}.v${version}.db`,
  label: text(bookLooks[book].name),
  hidden: true,
  hashFile: hash,
  options: { healthCheckStrategy: "checkHashFile", hashAlgorithm },
});
