import type { TestProject } from "vitest/node";
import { serveApp } from "../scripts/serve";

declare module "vitest" {
  export interface ProvidedContext {
    address: string;
  }
}

/** Serves the test build, which `npx vite build --mode test` makes, for all browser tests. */
export default async function serveTestBuild(project: TestProject): Promise<() => Promise<void>> {
  const served = await serveApp(".cache/test_build", 0);
  project.provide("address", served.address);
  return served.close;
}
