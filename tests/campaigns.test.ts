import type { Page } from "playwright-core";
import { expect, inject, test } from "vitest";
import { signIn, startApp } from "./start_app";

const count = (page: Page) => page.getByRole("button", { name: "تعداد", exact: true }).last();
const counted = (page: Page) => page.getByRole("status").last();

async function openSpecialCampaign(page: Page): Promise<void> {
  await page.getByText("ذکرشمار").first().tap();
  await page.getByText("شرکت در پویش").tap();
  await page.getByRole("heading", { name: /پویش در سطح/ }).waitFor();
}

test("a campaign shows live what others count, and takes what was counted without a network once", async () => {
  const page = await startApp();
  await signIn(page);
  await openSpecialCampaign(page);

  const publish = () =>
    fetch(`${inject("address")}/stand-in/campaigns/1`, {
      method: "POST",
      headers: { "content-type": "application/json" },
      body: JSON.stringify({ totalCount: 77_777 }),
    });
  await expect
    .poll(async () => {
      await publish();
      return page.getByText("77777").count();
    })
    .toBeGreaterThan(0);

  await page.getByRole("button", { name: "منو" }).last().tap();
  const offline = page.getByRole("button", { name: "ذکر آفلاین" });
  await offline.waitFor();
  const before = Number(await counted(page).textContent());
  await count(page).tap();
  await offline.waitFor({ state: "detached" });
  await expect.poll(() => counted(page).textContent()).toBe(String(before + 1));

  await page.context().setOffline(true);
  for (let tap = 0; tap < 7; tap += 1) await count(page).tap();
  await expect.poll(() => counted(page).textContent()).toBe(String(before + 8));
  await page.context().setOffline(false);

  await page.reload();
  await openSpecialCampaign(page);
  await expect.poll(() => counted(page).textContent()).toBe(String(before + 8));
});

test("on a low phone, the counter of a special campaign is there whole", async () => {
  const height = 510;
  const page = await startApp({ viewport: { width: 360, height } });
  await signIn(page);
  await page.getByText("ذکرشمار").first().tap();
  await page.getByText("شرکت در پویش").tap();
  await page.getByText("انتخاب پویش").waitFor();
  const box = await count(page).boundingBox();
  expect(box!.y + box!.height).toBeLessThan(height);
});
