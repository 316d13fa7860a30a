import { expect, it } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { DataSyncManager } from "../../core/sync/data_sync_manager";
import { deviceRecord } from "../../core/sync/device_record";
import { HomeRepository } from "./home_repository";
import { homeSyncHandler } from "./home_sync_handler";

it("stores the newest page when the service flags it, and takes the flag away", async () => {
  const { client, requests } = await startTestSession({ device_id: "phone" });
  const manager = new DataSyncManager(serviceRegistry.get(SettingsStore), deviceRecord);
  manager.addSyncHandler(homeSyncHandler);
  await manager.syncAllHandlers();
  expect(new HomeRepository().readStoredPage()).toBeUndefined();

  const record = "http://localhost/v1/userIEMI/userIEMIApi/setDeviceIEMI/";
  await client.postApiRequest(record, { iemi: "phone", home: true });
  await manager.syncAllHandlers();
  expect(new HomeRepository().readStoredPage()).toBeDefined();
  expect(await requests.at(-1)?.json()).toEqual({ iemi: "phone", home: false });
  expect(await deviceRecord.readFlags()).toEqual({ home: false });
});
