import { serve } from "@hono/node-server";
import { createService } from "./service";

const port = Number(process.env.PORT ?? 5174);
serve({ fetch: createService().fetch, port, hostname: "127.0.0.1" }, () => {
  console.log(`The stand-in of the service is at http://localhost:${port}`);
});
