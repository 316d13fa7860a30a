/*
 * Runs the Node tests after globalSetup has finished once for them all.
 */
import { defineConfig } from "vitest/config";

/**
 * Passing tests' console output is hidden; failing tests keep theirs.
 */
export default defineConfig({
  test: {
    include: ["src/**/*.test.ts", "scripts/**/*.test.ts", "service/**/*.test.ts", "data/**/*.test.ts"],
    globalSetup: "data/build_databases.ts",
    environment: "node",
    testTimeout: 30_000,
    hookTimeout: 60_000,
    silent: "passed-only",
  },
});
