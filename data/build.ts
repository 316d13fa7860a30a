// Builds the prepared databases that are missing or older than their sources.
import { createHash } from "node:crypto";
import { existsSync, mkdirSync, renameSync, statSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { assetDatabases } from "../src/core/database/asset_databases";
import { type AssetDatabaseKey, buildDatabase, withVersion } from "./build_database";
import { newestSource } from "./newest_source";
import { prepareQuranTexts } from "./quran_texts";

const folder = fileURLToPath(new URL("../assets/database/", import.meta.url));

/** A number that another content hardly ever has. */
async function versionOf(content: Blob): Promise<number> {
  const digest = createHash("sha256")
    .update(new Uint8Array(await content.arrayBuffer()))
    .digest();
  return digest.readUInt32BE() >>> 1;
}

const newest = Math.max(newestSource(), ...prepareQuranTexts().map((file) => statSync(file).mtimeMs));
mkdirSync(folder, { recursive: true });
for (const [key, { name }] of Object.entries(assetDatabases)) {
  const file = folder + name;
  if (existsSync(file) && statSync(file).mtimeMs > newest) continue;
  const content = await buildDatabase(key as AssetDatabaseKey);
  const numbered = withVersion(content, await versionOf(content));
  const unfinished = `${file}.${process.pid}`;
  writeFileSync(unfinished, new Uint8Array(await numbered.arrayBuffer()));
  renameSync(unfinished, file);
  console.log(`Built ${name}`);
}
