import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readdirSync, renameSync, statSync, writeFileSync } from "node:fs";
import { assetDatabases } from "../src/core/database/asset_databases";
import { type AssetDatabaseKey, buildDatabase, withVersion } from "./build_database";
import { databaseFolders } from "./database_folders";
import { readOwnerRows } from "./owner_rows";
import { prepareQuranTexts } from "./quran_texts";

function newestSource(): number {
  const own = readdirSync(new URL(".", import.meta.url));
  const others = ["core/database/asset_databases.ts", "l10n/searchable_text.ts"].map(
    (file) => `../src/${file}`,
  );
  const files = [...own, ...others, "../package-lock.json"].map((file) => new URL(file, import.meta.url));
  return Math.max(...[...files, ...prepareQuranTexts()].map((file) => statSync(file).mtimeMs));
}

/** A number that another content hardly ever has. The header also names SQLite's release, which changes nothing. */
async function versionOf(content: Blob): Promise<number> {
  const pages = new Uint8Array(await content.slice(100).arrayBuffer());
  const digest = createHash("sha256").update(pages).digest();
  return digest.readUInt32BE() >>> 1;
}

/**
 * Builds the prepared databases that are missing or older than their sources. For users, those with data of the
 * service's owner are always built.
 */
export async function buildDatabases(isForUsers: boolean): Promise<void> {
  const folder = databaseFolders[isForUsers ? "forUsers" : "withSamples"];
  const newest = newestSource();
  mkdirSync(folder, { recursive: true });
  for (const [key, { name }] of Object.entries(assetDatabases)) {
    const file = new URL(name, folder);
    const ownerRows = isForUsers ? await readOwnerRows(key as AssetDatabaseKey) : undefined;
    if (!ownerRows && existsSync(file) && statSync(file).mtimeMs > newest) continue;
    const content = await buildDatabase(key as AssetDatabaseKey, ownerRows);
    const numbered = withVersion(content, await versionOf(content));
    const unfinished = new URL(`${file}.${process.pid}`);
    writeFileSync(unfinished, new Uint8Array(await numbered.arrayBuffer()));
    renameSync(unfinished, file);
    console.log(`Built ${name}`);
  }
}

/** Before the unit tests. */
export const setup = (): Promise<void> => buildDatabases(false);
