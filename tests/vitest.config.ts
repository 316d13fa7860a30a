import { defineConfig } from "vitest/config";

export default defineConfig({
  test: {
    include: ["tests/**/*.test.ts"],
    globalSetup: "tests/serve_test_build.ts",
    tags: [{ name: "oldest", description: "Runs in the oldest Chromium, too" }],
    testTimeout: 120_000,
    // Fingers and windows keep real time, which a busy machine may lose.
    retry: 1,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
    maxWorkers: 4,
  },
});
