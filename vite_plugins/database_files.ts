import { readdirSync, readFileSync } from "node:fs";
import type { Plugin } from "vite";

const folder = new URL("../assets/database/", import.meta.url);

/** Tells the app of each prepared database what `core/database/asset_databases.ts` wants to know. */
export const databaseFiles = (): Plugin => ({
  name: "database-files",
  config() {
    const names = readdirSync(folder).filter((name) => name.endsWith(".db"));
    const files = names.map((name) => {
      const file = readFileSync(new URL(name, folder));
      // `data/build.ts` has written the version into the header.
      return [name, { version: file.readUInt32BE(60), size: file.length }];
    });
    return { define: { databaseFiles: JSON.stringify(Object.fromEntries(files)) } };
  },
});
