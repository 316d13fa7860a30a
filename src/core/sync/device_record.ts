import { ApiClient } from "../api/api_client";
import { buildApiUrl } from "../api/api_url";
import { serviceRegistry } from "../registry/service_registry";
import { getDeviceId } from "../session/device_id";
import type { SyncServer } from "./data_sync_manager";

const post = (path: string, values: object = {}) => {
  const url = buildApiUrl(`userIEMI/userIEMIApi/${path}/`, { lang: true });
  return serviceRegistry.get(ApiClient).postApiRequest(url, { iemi: getDeviceId(), ...values });
};

/** The service's record of this device: it flags the kinds of data that have changed since the device last asked. */
export const deviceRecord: SyncServer = {
  async readFlags() {
    const { json } = await post("saveIMEIRecord");
    const flags = json.record("data").members;
    return Object.fromEntries(Object.entries(flags).map(([kind, flag]) => [kind, flag === true]));
  },
  async reportSynced(kind) {
    await post("setDeviceIEMI", { [kind]: false });
  },
};
