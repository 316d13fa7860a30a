import { readdirSync, statSync } from "node:fs";
import type { Plugin } from "vite";

const folder = new URL("../assets/database/", import.meta.url);

/** By name: how long the prepared databases are, which a host that packs its files does not say. */
export const databaseSizes = (): Plugin => ({
  name: "database-sizes",
  config() {
    const sizes = readdirSync(folder).map((name) => [name, statSync(new URL(name, folder)).size]);
    return { define: { "import.meta.env.DATABASE_SIZES": JSON.stringify(Object.fromEntries(sizes)) } };
  },
});
