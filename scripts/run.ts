import { spawnSync } from "node:child_process";

/** Runs one of the project's tools and shows what it prints. */
export function run(command: string, values: readonly string[] = [], settings = {}): boolean {
  const env = { ...process.env, ...settings };
  return spawnSync(command, values, { stdio: "inherit", env }).status === 0;
}

/** Runs a tool that the rest cannot do without. */
export function mustRun(command: string, values: readonly string[] = []): void {
  if (!run(command, values)) process.exit(1);
}
