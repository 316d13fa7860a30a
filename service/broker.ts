import { randomUUID } from "node:crypto";
import { once } from "node:events";
import type { Server } from "node:http";
import type { ServerType } from "@hono/node-server";
import { Aedes } from "aedes";
import { createWebSocketStream, WebSocketServer } from "ws";

/** Publishes what the app follows live: MQTT over WebSocket, beside the stand-in. Its one login may only read. */
export class Broker {
  readonly username = "app";
  readonly password = randomUUID();
  readonly #broker: Aedes;
  #sockets: WebSocketServer | undefined;

  private constructor(broker: Aedes) {
    this.#broker = broker;
    broker.authenticate = (_client, username, password, done) =>
      done(null, username === this.username && password?.toString() === this.password);
    broker.authorizePublish = (client, _packet, done) =>
      done(client ? new Error("Only the service publishes") : null);
  }

  static async start(): Promise<Broker> {
    return new Broker(await Aedes.createBroker());
  }

  listen(server: ServerType): void {
    this.#sockets = new WebSocketServer({ server: server as Server, path: "/mqtt" });
    this.#sockets.on("connection", (socket, request) => {
      const stream = createWebSocketStream(socket);
      // A phone that is gone without a word is no fault.
      stream.on("error", () => {});
      this.#broker.handle(stream, request);
    });
  }

  publish(topic: string, message: object): void {
    const payload = JSON.stringify(message);
    this.#broker.publish({ cmd: "publish", topic, payload, qos: 1, retain: false, dup: false }, () => {});
  }

  /** The server that it listens on waits for these sockets before it ends. */
  async close(): Promise<void> {
    for (const socket of this.#sockets?.clients ?? []) socket.terminate();
    this.#sockets?.close();
    const closed = once(this.#broker, "closed");
    this.#broker.close();
    await closed;
  }
}
