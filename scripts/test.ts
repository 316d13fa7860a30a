import { readFileSync } from "node:fs";
import { ensureBrowsers, ensureOldestChromium, oldestChromium } from "./browsers";
import { mustRun, run } from "./run";

/** Runs a set of tests and counts them; a set that could not run counts as one failure. */
function runTests(name: string, values: readonly string[], settings = {}) {
  const report = `.cache/${name}.json`;
  const reporters = ["--reporter=default", "--reporter=json", `--outputFile.json=${report}`];
  const ran = run("npx", ["vitest", "run", ...reporters, ...values], settings);
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, "utf8"));
  return { passed: numPassedTests, failed: ran ? 0 : Math.max(1, numFailedTests) };
}

ensureBrowsers();
const hasOldest = ensureOldestChromium();
mustRun("npx", ["tsc", "--noEmit"]);
mustRun("npx", ["biome", "check", "--error-on-warnings", "."]);
mustRun("npx", ["vite", "build", "--logLevel", "warn", "--mode", "trial"]);
mustRun("npx", ["vite", "build", "--logLevel", "warn", "--mode", "test"]);

const inBrowser = ["--config", "tests/vitest.config.ts"];
const sets = [runTests("unit", []), runTests("browser", inBrowser)];
if (hasOldest) {
  const tagged = ["--tags-filter=oldest", "--experimental.preParse"];
  sets.push(runTests("oldest", [...inBrowser, ...tagged], { CHROMIUM: oldestChromium }));
}
const passed = sets.reduce((sum, set) => sum + set.passed, 0);
const failed = sets.reduce((sum, set) => sum + set.failed, 0);
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
