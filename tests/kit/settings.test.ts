import { expect, test } from "vitest";
import { openPage } from "../browser";

const open = async (screen: string) => {
  const page = await openPage("/kit.html?group=settings");
  const sample = page.locator(`[data-sample=${screen}]`);
  await sample.getByRole("button").tap();
  const tap = (name: string) => page.getByRole("button", { name, exact: true }).last().tap();
  return { page, tap, result: () => sample.locator("output").textContent() };
};

test("going on without the permissions closes the dialog and then the screen, which gives true", async () => {
  const { page, tap, result } = await open("RequiredPermissionsScreen");
  await tap("انجام شد");
  await tap("بله");
  await expect.poll(result).toBe("true");
  await expect.poll(() => page.getByRole("dialog").count()).toBe(0);
});

test("who stays on the permissions screen may leave it the next time, also by the system's back", async () => {
  const { page, tap, result } = await open("RequiredPermissionsScreen");
  await page.getByRole("heading", { name: "تنظیمات دسترسی‌های برنامه" }).waitFor();
  await page.goBack();
  await tap("خیر");
  await expect.poll(() => page.getByRole("dialog").count()).toBe(0);
  expect(await result()).toBe("");
  await page.goBack();
  await expect.poll(result).toBe("true");
});

test("who comes back from the browser's settings with notifications allowed is asked nothing more", async () => {
  const { page, tap, result } = await open("RequiredPermissionsScreen");
  await page.getByRole("button", { name: "فعال‌سازی اعلان برنامه" }).waitFor();
  await page.evaluate(() => {
    document.dispatchEvent(new Event("visibilitychange"));
    Object.defineProperty(Notification, "permission", { value: "granted" });
  });
  await page.getByRole("img", { name: "فعال است" }).waitFor();
  await tap("انجام شد");
  await expect.poll(result).toBe("true");
});

test("the Ahd reminder gets days and times, and the categories what was tapped", async () => {
  const { page, tap } = await open("AppSettingsScreen");
  await page.getByRole("radio", { name: "به‌صورت روزانه" }).check();
  await page.getByRole("radio", { name: "انتخاب روز" }).click();
  await page.getByRole("checkbox", { name: "شنبه", exact: true }).check();
  await page.getByRole("checkbox", { name: "دوشنبه" }).check();
  await tap("تایید و ذخیره");
  const monday = page.getByRole("button", { name: /^دوشنبه/ });
  await monday.tap();
  // Each turns through all that lies between.
  for (const name of ["ساعت", "دقیقه"]) {
    const wheel = page.getByRole("spinbutton", { name });
    await wheel.press("Home");
    await expect.poll(() => wheel.getAttribute("aria-valuenow")).toBe("0");
  }
  await tap("تایید و ذخیره");
  await expect.poll(() => monday.innerText()).toContain("00:00");

  const ideas = page.getByRole("checkbox", { name: "ایده" });
  expect(await ideas.isChecked()).toBe(false);
  await ideas.click();
  await tap("اعمال تغییرات");
  await page.getByText("تغییرات با موفقیت اعمال شد").waitFor();
  expect(await ideas.isChecked()).toBe(true);
  await ideas.click();
  await page.goBack();
  await page.getByText("تغییرهای «هشدار اعلان دعای عهد» ذخیره نشد").waitFor();
  await page.getByText("تغییرهای دریافت نوتیفیکیشن‌ها ذخیره نشد").waitFor();
});

test("a text shows the font that is being tried, and keeps it once it is saved", async () => {
  const page = await openPage("/kit.html?sample=ToolBar");
  const weight = () => page.getByText("هشت‌پر").evaluate((text) => getComputedStyle(text).fontWeight);
  const tryLight = async () => {
    await page.getByRole("button", { name: "فونت" }).tap();
    await page.getByRole("radio", { name: "نازک" }).check();
    await expect.poll(weight).toBe("300");
  };
  await tryLight();
  await page.goBack();
  await expect.poll(weight).toBe("700");
  await tryLight();
  await page.getByRole("button", { name: "ذخیره تغییرات" }).tap();
  await expect.poll(() => page.getByRole("dialog").count()).toBe(0);
  await page.reload();
  await expect.poll(weight).toBe("300");
});
