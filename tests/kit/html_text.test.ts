import { expect, test } from "vitest";
import { openPage } from "../browser";

test("a text of the service keeps its structure and its links, and brings neither looks nor forms nor scripts", async () => {
  const page = await openPage("/kit.html?sample=HtmlText");
  const title = await page.title();
  await page.getByRole("heading", { name: "هشت‌پر، دو مربع" }).waitFor();
  expect(await page.getByRole("listitem").count()).toBe(2);
  expect(await page.locator("input, form, #root style, script[src='x']").count()).toBe(0);
  const plain = page.getByText("بدون آرایش خودش");
  expect(await plain.getAttribute("style")).toBeNull();
  expect(await page.title()).toBe(title);

  // What lies on the app's own host must not run as a part of the app.
  const [file] = await Promise.all([
    page.waitForEvent("download"),
    page.getByRole("link", { name: "پیوست" }).tap(),
  ]);
  expect(file.suggestedFilename()).toBe("text.pdf");

  await page.getByRole("link", { name: "دربارهٔ ما" }).tap();
  await page.getByRole("heading", { name: "AboutUsScreen" }).waitFor();
});
