import { readdirSync, readFileSync } from "node:fs";
import type { Plugin } from "vite";
import { databaseFolders } from "../data/database_folders.ts";
import { mustRun } from "../scripts/run.ts";

/**
 * Builds the prepared databases when Vite starts, puts them under `/database/`, and tells the app of each what
 * `core/database/asset_databases.ts` wants to know.
 */
export function databaseFiles(): Plugin {
  const files = new Map<string, Buffer>();
  return {
    name: "database-files",
    config(_config, { mode }) {
      const kind = mode === "production" ? "forUsers" : "withSamples";
      // Vite can't import these sources itself: they name each other without an ending.
      mustRun("npx", ["tsx", "data/build.ts", kind]);
      const folder = databaseFolders[kind];
      for (const name of readdirSync(folder).filter((name) => name.endsWith(".db"))) {
        files.set(name, readFileSync(new URL(name, folder)));
      }
      // `data/build.ts` has written the version into the header.
      const known = [...files].map(([name, file]) => [
        name,
        { version: file.readUInt32BE(60), size: file.length },
      ]);
      return { define: { databaseFiles: JSON.stringify(Object.fromEntries(known)) } };
    },
    configureServer({ middlewares }) {
      middlewares.use("/database/", ({ url = "" }, response, next) => {
        const file = files.get(url.slice(1));
        if (file) response.end(file);
        else next();
      });
    },
    generateBundle() {
      for (const [name, source] of files) {
        this.emitFile({ type: "asset", fileName: `database/${name}`, source });
      }
    },
  };
}
