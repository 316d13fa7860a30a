import { existsSync } from "node:fs";
import { buildDatabases } from "./build_databases";

// `vite_plugins/database_files.ts` runs this with the kind of databases that a build takes.
const isForUsers = process.argv.includes("forUsers");
// As Vite does with its own settings.
if (isForUsers && existsSync(".env")) process.loadEnvFile();
try {
  await buildDatabases(isForUsers);
} catch (error) {
  if (!isForUsers) throw error;
  // Most likely a file that a setting names: whoever builds needs no more than what is wrong with it.
  console.error((error as Error).message);
  process.exitCode = 1;
}
