import { execFileSync } from "node:child_process";
import { run } from "./run";

const names = ["chromium", "chromium-browser", "google-chrome"];

function find(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of names) {
    try {
      return execFileSync("which", [name], { encoding: "utf8" }).trim();
    } catch {
      // Not under this name.
    }
  }
  return undefined;
}

/** The browser for the tests: the one on the path, or the one that `CHROMIUM` names. */
export function chromiumPath(): string {
  const path = find();
  if (!path) throw new Error("Install Chromium, or set CHROMIUM to its path");
  return path;
}

/** Brings Chromium where it is missing and the user may install it. */
export function ensureChromium(): void {
  if (find()) return;
  const mayInstall = process.getuid?.() === 0;
  if (mayInstall && run("apt-get", ["update", "-qq"]) && run("apt-get", ["install", "-qq", "-y", "chromium"]))
    return;
  console.error("The browser tests need Chromium: install it (on Debian: apt-get install chromium)");
  process.exit(1);
}
