import { expect, it, vi } from "vitest";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { SettingsStore } from "./settings_store";

it("answers with values of the asked type only, and keeps what was written", async () => {
  const storage = new MemorySettingsStorage({ device_id: "قم", LAST_VERSION: 0, AZAN_ENABLED: false });
  const store = await SettingsStore.open(storage);
  const texts = ["a"];
  await store.write("abstinence_schedule_canceled_list", texts);
  texts.push("later");
  await store.remove("device_id");
  for (const read of [store, await SettingsStore.open(storage)]) {
    expect(read.has("device_id")).toBe(false);
    expect([read.readNumber("LAST_VERSION"), read.readText("LAST_VERSION")]).toEqual([0, undefined]);
    expect([read.readFlag("AZAN_ENABLED"), read.readNumber("AZAN_ENABLED")]).toEqual([false, undefined]);
    expect([
      read.readTexts("abstinence_schedule_canceled_list"),
      read.readText("abstinence_schedule_canceled_list"),
    ]).toEqual([["a"], undefined]);
  }
});

it("follows another window, unless it has written later itself", async () => {
  const storage = new MemorySettingsStorage();
  const store = await SettingsStore.open(storage);
  const told = vi.fn();
  store.onChangedElsewhere("theme_mode", () => told(store.readNumber("theme_mode")));
  await storage.writeElsewhere("theme_mode", 1);
  await storage.writeElsewhere("DATA_OWNER", 1);
  void store.write("DATA_OWNER", 2);
  await new Promise((resolve) => setTimeout(resolve));
  expect([store.readNumber("theme_mode"), store.readNumber("DATA_OWNER")]).toEqual([1, 2]);
  expect(told.mock.calls).toEqual([[1]]);
});

it("tells the caller when a value could not be stored, and keeps it while the app is open", async () => {
  const storage = new MemorySettingsStorage({ LAST_VERSION: 0 });
  storage.write = () => Promise.reject(new Error("full"));
  const store = await SettingsStore.open(storage);
  const written = store.write("LAST_VERSION", 1);
  expect(store.readNumber("LAST_VERSION")).toBe(1);
  await expect(written).rejects.toThrow("full");
  await store.reload("LAST_VERSION");
  expect(store.readNumber("LAST_VERSION")).toBe(1);
});

it("loses no change of a value that two windows change, nor one that could not be stored", async () => {
  const storage = new MemorySettingsStorage({ LAST_VERSION: 1 });
  const [store, elsewhere] = [await SettingsStore.open(storage), await SettingsStore.open(storage)];
  const add = (to: SettingsStore, more: number) => to.update("LAST_VERSION", (value) => Number(value) + more);
  await Promise.all([add(store, 1), add(elsewhere, 10), add(store, 1), add(elsewhere, 10)]);
  vi.spyOn(storage, "update").mockRejectedValueOnce(new Error("full"));
  await expect(add(store, 100)).rejects.toThrow("full");
  await store.reload("LAST_VERSION");
  expect(store.readNumber("LAST_VERSION")).toBe(123);
  await add(store, 1000);
  expect([store.readNumber("LAST_VERSION"), storage.values.get("LAST_VERSION")]).toEqual([1123, 1123]);
});

it("stores what could not be stored, once there is room", async () => {
  const storage = new MemorySettingsStorage({ LAST_VERSION: 1, theme_mode: 1, device_id: "قم" });
  const store = await SettingsStore.open(storage);
  // A browser says so after it has asked for the new value.
  const refuse = async (_key: string, change?: unknown) => {
    if (typeof change === "function") change();
    throw new Error("full");
  };
  const full = (["write", "update", "remove"] as const).map((way) =>
    vi.spyOn(storage, way).mockImplementation(refuse),
  );
  const refused = [
    store.write("theme_mode", 0),
    store.update("LAST_VERSION", (value) => Number(value) + 1),
    store.remove("device_id"),
    // Also while the first try is under way.
    store.storeAgain(["LAST_VERSION"]),
  ];
  for (const change of refused) await expect(change).rejects.toThrow("full");
  for (const way of full) way.mockRestore();
  await store.storeAgain();
  expect(Object.fromEntries(storage.values)).toEqual({ LAST_VERSION: 2, theme_mode: 0 });
  const write = vi.spyOn(storage, "write");
  await store.storeAgain();
  expect(write).not.toHaveBeenCalled();
});

it("stores nothing again over what another window has written since", async () => {
  const storage = new MemorySettingsStorage({ theme_mode: 1 });
  const store = await SettingsStore.open(storage);
  vi.spyOn(storage, "write").mockRejectedValueOnce(new Error("full"));
  await expect(store.write("theme_mode", 0)).rejects.toThrow("full");
  // The window has stood still and hears of it only now.
  await Promise.all([storage.writeElsewhere("theme_mode", 2), store.storeAgain()]);
  await store.reload("theme_mode");
  expect([store.readNumber("theme_mode"), storage.values.get("theme_mode")]).toEqual([2, 2]);
});

it("adds nothing to a new value that was meant for the one before", async () => {
  const storage = new MemorySettingsStorage({ LAST_VERSION: 1 });
  const store = await SettingsStore.open(storage);
  const add = (more: number) => store.update("LAST_VERSION", (value) => Number(value ?? 0) + more);
  vi.spyOn(storage, "update").mockRejectedValueOnce(new Error("full"));
  await expect(add(100)).rejects.toThrow("full");
  await store.remove("LAST_VERSION");
  await add(1);
  expect(store.readNumber("LAST_VERSION")).toBe(1);
});
