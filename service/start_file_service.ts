import type { AddressInfo } from "node:net";
import { serve } from "@hono/node-server";
import { onTestFinished } from "vitest";
import { createService } from "./service";

/** For unit tests of transfers: a stand-in behind real connections, which break, wait and end like others. */
export async function startFileService() {
  const service = createService();
  const requests: Request[] = [];
  const server = await new Promise<ReturnType<typeof serve>>((resolve) => {
    const answer = (request: Request) => {
      requests.push(request);
      return service.fetch(request);
    };
    const started = serve({ fetch: answer, port: 0, hostname: "127.0.0.1" }, () => resolve(started));
  });
  onTestFinished(() => void server.close());
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  /** Sets how the service misbehaves from now on. */
  const behave = (behaviour: object) =>
    fetch(`${address}/stand-in/behaviour`, { method: "POST", body: JSON.stringify(behaviour) });
  return { address, requests, behave };
}
