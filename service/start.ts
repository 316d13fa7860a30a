import { serve } from "@hono/node-server";
import { Broker } from "./broker";
import { createService } from "./service";

const port = Number(process.env.PORT ?? 5174);
const broker = await Broker.start();
const server = serve({ fetch: createService(broker).fetch, port, hostname: "127.0.0.1" }, () => {
  console.log(`The stand-in of the service is at http://localhost:${port}`);
});
broker.listen(server);
