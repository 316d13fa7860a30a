import type { Page, Request } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { serveApp } from "../scripts/serve";
import { isInSight, openPhone } from "./browser";

// With a service of its own, which may be slow without holding up other tests.
let app: Awaited<ReturnType<typeof serveApp>>;

beforeAll(async () => {
  app = await serveApp(".cache/test_build", 0);
});

afterAll(() => app.close());

const behave = (behaviour: object) =>
  fetch(`${app.address}/stand-in/behaviour`, { method: "POST", body: JSON.stringify(behaviour) });

/** How much of the sample's file lies where it belongs. */
async function readSize(): Promise<number | undefined> {
  let folder = await navigator.storage.getDirectory();
  for (const name of ["downloads", "Ticket"])
    folder = await folder.getDirectoryHandle(name, { create: true });
  const file = await folder.getFileHandle("voice.mp3").catch(() => undefined);
  return (await file?.getFile())?.size;
}

// The app's first start takes its time.
test("a download goes on where a closed window left it, and its file plays without its server", {
  timeout: 120_000,
  tags: ["oldest"],
}, async () => {
  const phone = await openPhone({ baseURL: app.address, serviceWorkers: "block" });
  const page = await phone.newPage();
  await page.goto("/kit.html?sample=MessageFileBubble");
  const bubble = page.getByRole("article").first();
  await behave({ fileSpeed: 400_000 });
  await bubble.getByRole("button", { name: "دانلود" }).tap();
  await bubble.getByText("کیلوبایت").waitFor();
  await page.close();

  await behave({});
  const next = await phone.newPage();
  const isRest = (request: Request) => /^bytes=[1-9]/.test(request.headers().range ?? "");
  await Promise.all([phone.waitForEvent("request", isRest), next.goto("/")]);
  await expect.poll(() => next.evaluate(readSize), { timeout: 30_000 }).toBeGreaterThan(0);
  await next.goto("/kit.html?sample=MessageFileBubble");
  const open = next.getByRole("article").first().getByRole("button", { name: "باز کردن" });
  await open.waitFor();

  await phone.route("**/stand-in/**", (route) => route.abort());
  await open.tap();
  const findTitle = () =>
    navigator.mediaSession.playbackState === "playing" && navigator.mediaSession.metadata?.title;
  await expect.poll(() => next.evaluate(findTitle), { timeout: 10_000 }).toBe("voice.mp3");
});

test("a file that had no content yet when its window closed gets it at the next start", {
  tags: ["oldest"],
}, async () => {
  const phone = await openPhone({ baseURL: app.address, serviceWorkers: "block" });
  const page = await phone.newPage();
  // Where the browser moves no files, the app copies them. This copy never ends.
  await page.addInitScript(() => {
    const move = () => Promise.reject(new DOMException("", "NotAllowedError"));
    Object.assign(FileSystemFileHandle.prototype, { move, createWritable: () => new Promise(() => {}) });
  });
  await page.goto("/kit.html?sample=MessageFileBubble");
  await page.getByRole("article").first().getByRole("button", { name: "دانلود" }).tap();
  await expect.poll(() => page.evaluate(readSize)).toBe(0);
  await page.close();

  const next = await phone.newPage();
  await next.goto("/");
  await expect.poll(() => next.evaluate(readSize)).toBeGreaterThan(0);
});

test("a second window waits for the file that the first one downloads", async () => {
  const phone = await openPhone({ baseURL: app.address, serviceWorkers: "block" });
  const [first, second] = [await phone.newPage(), await phone.newPage()];
  for (const page of [first, second]) await page.goto("/kit.html?sample=MessageFileBubble");
  const button = (page: Page, name: string) =>
    page.getByRole("article").first().getByRole("button", { name });
  await behave({ fileSpeed: 200_000 });
  await button(first, "دانلود").tap();
  await first.getByRole("article").first().getByText("کیلوبایت").waitFor();
  await button(second, "دانلود").tap();
  await button(second, "تلاش مجدد").waitFor();
  await button(second, "باز کردن").waitFor();
  await button(first, "باز کردن").waitFor();
});

test("a downloaded page is saved, and never opened as a part of the app", async () => {
  const phone = await openPhone({ baseURL: app.address, serviceWorkers: "block" });
  const page = await phone.newPage();
  await page.goto("/kit.html?sample=AttachmentListSheet");
  await page.getByRole("button", { name: "Files" }).tap();
  await page.getByRole("button", { name: "صفحهٔ وب" }).tap();
  await page.getByRole("button", { name: "شروع دانلود" }).tap();
  const [saved] = await Promise.all([
    page.waitForEvent("download"),
    page.getByRole("button", { name: "باز کردن" }).tap(),
  ]);
  expect(saved.suggestedFilename()).toBe("page.html");
  expect(phone.pages().length).toBe(1);
});

test.each([
  // Its app on the home screen has no tabs.
  { phone: "an iPhone", gives: { standalone: true }, way: "shared" },
  { phone: "Android", gives: { pdfViewerEnabled: false }, way: "saved" },
])("a PDF that $phone can't show beside the app is $way under its name", async ({ gives, way }) => {
  const phone = await openPhone({ baseURL: app.address, serviceWorkers: "block" });
  const page = await phone.newPage();
  const names: string[] = [];
  await page.exposeFunction("noteShared", (name: string) => names.push(`shared ${name}`));
  page.on("download", (file) => names.push(`saved ${file.suggestedFilename()}`));
  await page.addInitScript((gives) => {
    for (const [name, value] of Object.entries(gives)) Object.defineProperty(navigator, name, { value });
    navigator.canShare = () => true;
    navigator.share = async ({ files }: ShareData = {}) => Reflect.get(window, "noteShared")(files![0]!.name);
  }, gives);
  await page.goto("/kit.html?sample=AttachmentListSheet");
  await page.getByRole("button", { name: "Files" }).tap();
  await page.getByRole("button", { name: "متن یک‌صفحه‌ای" }).tap();
  await page.getByRole("button", { name: "شروع دانلود" }).tap();
  await page.getByRole("button", { name: "باز کردن" }).tap();
  await expect.poll(() => names).toEqual([`${way} text.pdf`]);
  expect(phone.pages().length).toBe(1);
});

test("why a download has failed is in sight beside its button on a low phone", async () => {
  const phone = await openPhone({ baseURL: app.address, viewport: { width: 640, height: 360 } });
  const page = await phone.newPage();
  await page.goto("/kit.html?sample=AttachmentListSheet");
  await page.getByRole("button", { name: "Files" }).tap();
  await page.getByRole("button", { name: "فایلی که وجود ندارد" }).tap();
  await page.getByRole("button", { name: "شروع دانلود" }).tap();
  await page.getByRole("button", { name: "تلاش مجدد" }).waitFor();
  await expect.poll(() => isInSight(page.getByRole("alert"))).toBe(true);
});

test("a full phone says what it lacks, and what was downloaded can be deleted there", async () => {
  const phone = await openPhone({ baseURL: app.address, serviceWorkers: "block" });
  const page = await phone.newPage();
  const devTools = await phone.newCDPSession(page);
  const setRoom = (room: { quotaSize?: number }) =>
    devTools.send("Storage.overrideQuotaForOrigin", { origin: app.address, ...room });
  await setRoom({ quotaSize: 1 });
  await page.goto("/kit.html?sample=DownloadManagementScreen");
  await page.getByText("حافظهٔ گوشی پر است").waitFor();

  await setRoom({});
  await page.goto("/kit.html?sample=MessageFileBubble");
  const bubble = page.getByRole("article").first();
  await bubble.getByRole("button", { name: "دانلود" }).tap();
  await bubble.getByRole("button", { name: "باز کردن" }).waitFor();

  await setRoom({ quotaSize: 1 });
  await page.goto("/kit.html?sample=DownloadManagementScreen");
  await page.getByRole("button", { name: "حذف" }).tap();
  await page.getByRole("dialog").getByRole("button", { name: "حذف" }).tap();
  await page.getByText("فایل دانلود نکرده‌اید").waitFor();

  await page.goto("/kit.html?sample=MessageFileBubble");
  await bubble.getByRole("button", { name: "دانلود" }).tap();
  await bubble.getByRole("alert").getByText("حافظهٔ گوشی پر است").waitFor();
});
