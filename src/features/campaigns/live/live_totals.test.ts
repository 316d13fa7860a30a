import { once } from "node:events";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import type { Duplex } from "node:stream";
import mqtt from "mqtt";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Broker } from "../../../../service/broker";
import { startTestSession } from "../../../../service/start_test_session";
import { followTotals } from "./live_totals";

let broker: Broker;
let server: Server;

beforeEach(async () => {
  broker = await Broker.start();
  server = createServer().listen(0, "127.0.0.1");
  await once(server, "listening");
  broker.listen(server);
  const { port } = server.address() as AddressInfo;
  const { username, password } = broker;
  const settings = JSON.stringify({ host: "127.0.0.1", port, username, password });
  await startTestSession({ CAMPAIGN_COUNTER_MQTT_CONFIG: settings });
});
afterEach(async () => {
  await broker.close();
  server.close();
});

it("tells the totals of its campaign until it is ended", async () => {
  const onTotals = vi.fn();
  const end = followTotals(12, onTotals);
  const publish = () => {
    broker.publish("campaigns/3/", { totalCount: 1 });
    broker.publish("campaigns/12/", { totalCount: 500, attendedUsers: 40, level: null });
    expect(onTotals).toHaveBeenCalled();
  };
  await vi.waitFor(publish, { timeout: 60_000, interval: 100 });
  expect(new Set(onTotals.mock.calls.map(([totals]) => JSON.stringify(totals)))).toEqual(
    new Set([JSON.stringify({ attendedUsers: 40, totalCount: 500 })]),
  );
  end();
}, 90_000);

it("goes on as soon as the phone has its network back", async () => {
  const phone = new EventTarget();
  vi.stubGlobal("window", phone);
  const connections: Duplex[] = [];
  server.on("upgrade", (_request, connection) => connections.push(connection));
  const onTotals = vi.fn();
  const end = followTotals(12, onTotals);
  const hear = () =>
    vi.waitFor(
      () => {
        broker.publish("campaigns/12/", { totalCount: 500 });
        expect(onTotals).toHaveBeenCalled();
      },
      { timeout: 20_000, interval: 100 },
    );
  await hear();
  for (const connection of connections) connection.destroy();
  await new Promise((next) => setTimeout(next, 500));
  onTotals.mockClear();
  phone.dispatchEvent(new Event("online"));
  await hear();
  end();
}, 90_000);

it("lets nobody in without the login, and nobody publish", async () => {
  const { port } = server.address() as AddressInfo;
  const address = `ws://127.0.0.1:${port}/mqtt`;
  await expect(mqtt.connectAsync(address, { username: "app", password: "wrong" })).rejects.toThrow();
  const { username, password } = broker;
  const client = await mqtt.connectAsync(address, { username, password, reconnectPeriod: 0 });
  const closed = new Promise<void>((resolve) => client.once("close", resolve));
  client.publish("campaigns/12/", '{"totalCount":1}');
  await closed;
  client.end(true);
}, 90_000);
