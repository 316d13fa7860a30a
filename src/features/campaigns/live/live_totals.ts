import type { MqttClient } from "mqtt";
import { JsonRecord } from "../../../core/api/json_record";
import { buildSettings, originOfHost } from "../../../core/build_settings";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { onInternetConnected } from "../../../platform/connectivity/connectivity";
import { findBroker } from "./broker";

/** What the service tells about a campaign while many count; only what has changed. */
export interface LiveTotals {
  readonly level?: number;
  readonly target?: number;
  readonly attendedUsers?: number;
  readonly totalCount?: number;
}

/** Calls the listener with the campaign's new totals until the function that it returns is called. */
export function followTotals(campaignId: number, onTotals: (totals: LiveTotals) => void): () => void {
  let client: MqttClient | undefined;
  let isOver = false;
  const follow = async () => {
    const [{ default: mqtt }, broker] = await Promise.all([import("mqtt"), findBroker()]);
    if (isOver) return;
    const { host, port, username, password } = broker;
    const origin = originOfHost(`${host}:${buildSettings.brokerPort ?? port ?? 443}`);
    client = mqtt.connect(`${origin.replace(/^http/, "ws")}/mqtt`, {
      username,
      password,
      keepalive: 60,
      // A broker that begins anew has lost all phones at once.
      reconnectPeriod: 15_000 * (1 + Math.random()),
      // The other kinds need a worker that the page's policy forbids.
      timerVariant: "native",
    });
    client.on("error", handleGlobalException);
    client.on("message", (_topic, payload) => {
      const totals = JsonRecord.parse(payload.toString());
      if (totals && !isOver) onTotals(readTotals(totals));
    });
    client.subscribe(`campaigns/${campaignId}/`, { qos: 1 });
  };
  // Without them, the totals stay as they were loaded.
  follow().catch(handleGlobalException);
  const stopWaiting = onInternetConnected(() => {
    if (client?.connected === false) client.reconnect();
  });
  return () => {
    isOver = true;
    stopWaiting();
    client?.end(true);
  };
}

const readTotals = (json: JsonRecord): LiveTotals => ({
  level: json.integer("level"),
  target: json.integer("target"),
  attendedUsers: json.integer("attendedUsers"),
  totalCount: json.integer("totalCount"),
});
