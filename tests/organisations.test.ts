import { expect, test } from "vitest";
import { signIn, startApp } from "./start_app";

test("the tabs of an organisation are scrolled together, and each comes back where it was left", async () => {
  const page = await startApp();
  await page.getByRole("button", { name: "تشکل‌ها" }).tap();
  await page.getByRole("button", { name: /^کارگاه هنر/ }).tap();
  const follow = page.getByRole("button", { name: "دنبال کردن" });
  await follow.waitFor();
  const open = (name: string) => page.getByRole("tab", { name, exact: true }).tap();
  await open("پست‌ها");
  const posts = page.getByRole("list", { name: "پست‌ها" }).getByRole("article");
  await posts.first().waitFor();
  const far = page.locator("[aria-posinset='9']").getByRole("article");
  await page.mouse.move(180, 600);
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 600);
      return far.isVisible();
    })
    .toBe(true);
  await far.evaluate((post) => post.scrollIntoView({ block: "center" }));
  const place = await far.boundingBox();

  await open("نقش‌ها");
  await page.getByRole("list", { name: "نقش‌ها" }).getByRole("article").first().waitFor();
  expect(await follow.boundingBox()).toMatchObject({ y: expect.any(Number) });
  await open("پست‌ها");
  await expect.poll(() => far.boundingBox()).toEqual(place);
});

test("the grey places of a list that is on its way can't be scrolled, or it would come up scrolled", async () => {
  const page = await startApp({ serviceWorkers: "block", viewport: { width: 360, height: 510 } });
  await page.route(/getPortals/, () => {});
  await page.getByRole("button", { name: "تشکل‌ها" }).first().tap();
  const list = page.locator("[data-scrolls]", { has: page.getByRole("status") });
  await list.waitFor();
  expect(await list.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight)).toBe(0);
});

test("an organisation is followed at once, by a double tap too, and not when the service refuses", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  let sent = 0;
  let answer = () => {};
  await page.route("**/toggleUserPortal/**", async (route) => {
    sent += 1;
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    await (sent === 1 ? route.continue() : route.fulfill({ status: 500 }));
  });
  await page.getByRole("button", { name: "تشکل‌ها" }).tap();
  await page.getByRole("button", { name: /^رصدخانه/ }).tap();
  const follow = page.getByRole("button", { name: "دنبال کردن" });
  const following = page.getByRole("button", { name: "دنبال می‌کنید" });
  await follow.dblclick();
  await following.waitFor();
  answer();
  // Its button takes the next tap once the service has answered.
  await expect
    .poll(async () => {
      if (await following.isVisible()) await following.tap();
      return sent;
    })
    .toBe(2);
  await follow.waitFor();
  answer();
  await following.waitFor();
});
