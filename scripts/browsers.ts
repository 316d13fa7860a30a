import { execFileSync } from "node:child_process";
import { run } from "./run";

/** What the tests run in, by Debian's packages. Each list of commands is of one program under its names. */
const browsers = {
  chromium: { commands: [["chromium", "chromium-browser", "google-chrome"]], packages: ["chromium"] },
  firefox: { commands: [["firefox-esr", "firefox"]], packages: ["firefox-esr"] },
  // Safari's engine. Its small browser has no mode without a screen.
  webkit: { commands: [["WebKitWebDriver"], ["xvfb-run"]], packages: ["webkit2gtk-driver", "xvfb"] },
};

export type BrowserName = keyof typeof browsers;

function findCommand(names: readonly string[]): string | undefined {
  for (const name of names) {
    try {
      return execFileSync("which", [name], { encoding: "utf8" }).trim();
    } catch {
      // Not under this name.
    }
  }
  return undefined;
}

/** The paths of a browser's programs: those on the path, and for Chromium the one that `CHROMIUM` names. */
export function findBrowser(name: BrowserName): string[] | undefined {
  if (name === "chromium" && process.env.CHROMIUM) return [process.env.CHROMIUM];
  const found = browsers[name].commands.map(findCommand);
  return found.every((path) => path !== undefined) ? found : undefined;
}

export function chromiumPath(): string {
  const [path] = findBrowser("chromium") ?? [];
  if (!path) throw new Error("Install Chromium, or set CHROMIUM to its path");
  return path;
}

/** Brings browsers that are missing, where the user may install them. Gives those that are missing still. */
function installBrowsers(names: readonly BrowserName[]): readonly BrowserName[] {
  const missing = names.filter((name) => !findBrowser(name));
  if (missing.length === 0 || process.getuid?.() !== 0) return missing;
  const packages = missing.flatMap((name) => browsers[name].packages);
  run("apt-get", ["update", "-qq"]);
  run("apt-get", ["install", "-qq", "-y", ...packages]);
  return missing.filter((name) => !findBrowser(name));
}

/** Brings what is missing of these browsers. Without Chromium nothing can be tried, without the others less. */
export function ensureBrowsers(names: readonly BrowserName[] = ["chromium", "firefox", "webkit"]): void {
  for (const name of installBrowsers(names)) {
    const packages = browsers[name].packages.join(" ");
    console.error(
      `Nothing is tried in ${name}: it can't be installed here (on Debian: apt-get install ${packages})`,
    );
    if (name === "chromium") process.exit(1);
  }
}
