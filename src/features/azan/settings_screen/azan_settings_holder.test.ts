import { beforeEach, expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { openPrivateFiles } from "../../../platform/files/open_private_files";
import { DownloadManager, type RunTransfer } from "../../downloads/manager/download_manager";
import { DownloadTaskStore } from "../../downloads/manager/download_task_store";
import { openSound } from "../sounds/open_sound";
import { AzanSettingsHolder } from "./azan_settings_holder";

const sound = (type: number, reader: string, voice: string) => ({ type, reader, voice });

let settings: Map<string, unknown>;
let transfer: RunTransfer;
let sendSounds: () => void;

beforeEach(async () => {
  const sounds = new Promise<void>((resolve) => {
    sendSounds = resolve;
  });
  ({ settings } = await startTestSession({}, async ({ url }) => {
    if (!url.includes("getAzans")) return new Response(null, { status: 404 });
    await sounds;
    const data = [
      sound(0, "الف", "https://example.org/1/azan.mp3"),
      sound(0, "ب", "https://example.org/2/azan.mp3"),
      sound(1, "ج", "https://example.org/bell.mp3"),
      sound(0, "unsafe", "http://example.org/azan.mp3"),
    ];
    return Response.json({ data });
  }));
  const provider = await openTestDatabases();
  const files = openPrivateFiles();
  for (const name of await files.list("downloads/azanSounds")) {
    await files.remove(`downloads/azanSounds/${name}`);
  }
  transfer = ({ tempPath, link }) => files.write(tempPath, link);
  const store = new DownloadTaskStore(
    () => provider.getDownloadDatabase(),
    () => undefined,
  );
  const manager = new DownloadManager(store, files, (...values) => transfer(...values));
  serviceRegistry.registerInstanceIfAbsent(DownloadManager, manager);
  vi.stubGlobal("fetch", async () => new Response(null, { headers: { "Content-Length": "30" } }));
});

async function openPage(): Promise<AzanSettingsHolder> {
  const holder = new AzanSettingsHolder();
  const loaded = holder.loadSounds();
  await vi.waitFor(() => expect(holder.state.isLoading).toBe(false));
  sendSounds();
  await loaded;
  return holder;
}

const choose = (holder: AzanSettingsHolder, kind: "azan" | "reminder", title: string) =>
  holder.chooseSound(kind, holder.state[kind].options.find((option) => option.title === title)!);

it("rings the chosen sounds from the phone: each is downloaded before it is saved", async () => {
  const holder = await openPage();
  expect(holder.state.azan.options.map(({ title }) => title)).toEqual(["صوت پیش‌فرض", "الف", "ب"]);
  for (const title of ["الف", "ب"]) {
    choose(holder, "azan", title);
    choose(holder, "reminder", "ج");
    await holder.downloadMissingSounds();
    expect(holder.missingSound).toBeUndefined();
  }
  await holder.save();
  const saved = await openSound(settings.get("AZAN_ASSET_SOUND") as string);
  expect(await saved?.text()).toBe("https://example.org/2/azan.mp3");
  expect(settings.get("REMINDER_AZAN_ASSET_SOUND")).toMatch(/^file:/);

  const { azan } = (await openPage()).state;
  expect([azan.chosen.title, azan.options.length]).toEqual(["ب", 3]);
});

it("keeps the choice when a download fails, for another try", async () => {
  const holder = await openPage();
  choose(holder, "azan", "الف");
  const works = transfer;
  transfer = async () => {
    throw new Error("no network");
  };
  await holder.downloadMissingSounds();
  expect(holder.missingSound?.option.title).toBe("الف");
  transfer = works;
  await holder.downloadMissingSounds();
  expect(holder.missingSound).toBeUndefined();
});

it("switches the azan off with its last time, and on again with the usual ones", () => {
  const holder = new AzanSettingsHolder();
  holder.setEnabled(true);
  holder.toggleTime("morning");
  holder.toggleTime("noon");
  expect(holder.state.isEnabled).toBe(true);
  holder.toggleTime("evening");
  expect(holder.state.isEnabled).toBe(false);
  holder.toggleTime("night");
  expect(holder.state.isEnabled).toBe(false);
  holder.toggleTime("night");
  holder.setEnabled(true);
  expect(holder.state.settings).toMatchObject({ morning: true, noon: true, evening: true, night: false });
});
