import { readdirSync, statSync } from "node:fs";

/** When the last change was made to what the databases are built from, but for the texts that come from elsewhere. */
export function newestSource(): number {
  const own = readdirSync(new URL(".", import.meta.url));
  const others = ["core/database/asset_databases.ts", "l10n/contains_text.ts", "l10n/quran_words.ts"].map(
    (file) => `../src/${file}`,
  );
  const files = [...own, ...others, "../package-lock.json"];
  return Math.max(...files.map((file) => statSync(new URL(file, import.meta.url)).mtimeMs));
}
