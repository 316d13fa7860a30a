import { expect, it, vi } from "vitest";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { SettingsStore } from "./settings_store";

it("answers with values of the asked type only, and keeps what was written", async () => {
  const storage = new MemorySettingsStorage({ name: "قم", count: 0, isOn: false });
  const store = await SettingsStore.open(storage);
  const texts = ["a"];
  await store.write("texts", texts);
  texts.push("later");
  await store.remove("name");
  for (const read of [store, await SettingsStore.open(storage)]) {
    expect(read.has("name")).toBe(false);
    expect([read.readNumber("count"), read.readText("count")]).toEqual([0, undefined]);
    expect([read.readFlag("isOn"), read.readNumber("isOn")]).toEqual([false, undefined]);
    expect([read.readTexts("texts"), read.readText("texts")]).toEqual([["a"], undefined]);
  }
});

it("follows another window, unless it has written later itself", async () => {
  const storage = new MemorySettingsStorage();
  const store = await SettingsStore.open(storage);
  const told = vi.fn();
  store.onChangedElsewhere("theme", () => told(store.readNumber("theme")));
  await storage.writeElsewhere("theme", 1);
  await storage.writeElsewhere("city", 1);
  void store.write("city", 2);
  await new Promise((resolve) => setTimeout(resolve));
  expect([store.readNumber("theme"), store.readNumber("city")]).toEqual([1, 2]);
  expect(told.mock.calls).toEqual([[1]]);
});

it("tells the caller when a value could not be stored, and keeps it while the app is open", async () => {
  const storage = new MemorySettingsStorage({ count: 0 });
  storage.write = () => Promise.reject(new Error("full"));
  const store = await SettingsStore.open(storage);
  const written = store.write("count", 1);
  expect(store.readNumber("count")).toBe(1);
  await expect(written).rejects.toThrow("full");
  await store.reload("count");
  expect(store.readNumber("count")).toBe(1);
});

it("loses no change of a value that two windows change, nor one that could not be stored", async () => {
  const storage = new MemorySettingsStorage({ count: 1 });
  const [store, elsewhere] = [await SettingsStore.open(storage), await SettingsStore.open(storage)];
  const add = (to: SettingsStore, more: number) => to.update("count", (value) => Number(value) + more);
  await Promise.all([add(store, 1), add(elsewhere, 10), add(store, 1), add(elsewhere, 10)]);
  vi.spyOn(storage, "update").mockRejectedValueOnce(new Error("full"));
  await expect(add(store, 100)).rejects.toThrow("full");
  await store.reload("count");
  expect(store.readNumber("count")).toBe(123);
  await add(store, 1000);
  expect([store.readNumber("count"), storage.values.get("count")]).toEqual([1123, 1123]);
});
