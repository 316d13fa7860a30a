import { JsonRecord } from "../../../core/api/json_record";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { CampaignRepository } from "../campaign_repository";

const settingsKey = "CAMPAIGN_COUNTER_MQTT_CONFIG";

/** Where the live totals are published, and the login that may read them. */
interface Broker {
  readonly host: string;
  readonly port?: number;
  readonly username?: string;
  readonly password?: string;
}

export async function findBroker(): Promise<Broker> {
  const stored = serviceRegistry.get(SettingsStore).readText(settingsKey);
  return readBroker(JsonRecord.parse(stored ?? "")) ?? (await fetchBroker());
}

/** Asks the service, which may have moved it. */
export async function fetchBroker(): Promise<Broker> {
  const json = await new CampaignRepository().readBroker();
  const broker = readBroker(json);
  if (!broker) throw new Error("The service names no broker");
  await serviceRegistry.get(SettingsStore).write(settingsKey, JSON.stringify(broker));
  return broker;
}

function readBroker(json: JsonRecord | undefined): Broker | undefined {
  const host = json?.text("host");
  if (!json || !host) return undefined;
  const port = json.integer("port") ?? Number.parseInt(json.text("port") ?? "", 10);
  return {
    host,
    port: port || undefined,
    username: json.text("username"),
    password: json.text("password"),
  };
}
