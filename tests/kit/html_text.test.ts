import { expect, test } from "vitest";
import { isInSight, openPage } from "../browser";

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

  // The browser would load the page again.
  const start = await page.evaluate(() => performance.timeOrigin);
  await page.getByRole("link", { name: "بی نشانی" }).tap();
  await page.getByRole("link", { name: "دربارهٔ ما" }).tap();
  await page.getByRole("heading", { name: "AboutUsScreen" }).waitFor();
  expect(await page.evaluate(() => performance.timeOrigin)).toBe(start);
});

test("a number in groups, such as that of a card, is read from its first group, and two numbers the way of their line", async () => {
  const page = await openPage("/kit.html?sample=HtmlText%20pasted");
  const line = page.locator("p", { hasText: "کارت" });
  const leftOf = (words: string) =>
    line.evaluate((line, words) => {
      const texts = document.createTreeWalker(line, NodeFilter.SHOW_TEXT);
      while (!texts.nextNode()!.textContent!.includes(words));
      const place = document.createRange();
      const start = texts.currentNode.textContent!.indexOf(words);
      place.setStart(texts.currentNode, start);
      place.setEnd(texts.currentNode, start + words.length);
      return place.getBoundingClientRect().left;
    }, words);
  expect(await leftOf("۱۲۳۴")).toBeLessThan(await leftOf("۵۶۷۸"));
  expect(await leftOf("IR12")).toBeLessThan(await leftOf("3456"));
  expect(await leftOf("۱۴۰۳")).toBeGreaterThan(await leftOf("۲۵"));
  expect(await leftOf("۱۸:۰۰")).toBeGreaterThan(await leftOf("۲۰:۳۰"));
});

test("what editors' programs leave in a text neither breaks its lines nor turns them round, and its footnotes lie in it", async () => {
  const page = await openPage("/kit.html?group=controls");
  const sentence = page.locator("p", { hasText: "ماه هر شب" });
  expect(await sentence.innerText()).toBe("ماه هر شب نزدیک به پنجاه دقیقه دیرتر طلوع می‌کند[1].");
  expect(await page.getByText("متنی بی برچسب").innerText()).toBe("متنی بی برچسب\nبا دو سطر");
  // The first word stands where the line begins.
  const startsAt = (line: string) =>
    page.getByText(line).evaluate((paragraph) => {
      const word = document.createRange();
      word.setStart(paragraph.firstChild!, 0);
      word.setEnd(paragraph.firstChild!, 1);
      return Math.round(paragraph.getBoundingClientRect().right - word.getBoundingClientRect().right);
    });
  expect(await startsAt("GPS جای گوشی")).toBeLessThan(30);
  expect(await startsAt("۲ + ۳ = ۵")).toBeGreaterThan(30);

  const note = page.getByText("در میانگین یک ماه");
  expect(await isInSight(note)).toBe(false);
  await sentence.getByRole("link").tap();
  await expect.poll(() => isInSight(note)).toBe(true);
  await note.getByRole("link").tap();
  await expect.poll(() => isInSight(sentence)).toBe(true);
  expect(page.context().pages().length).toBe(1);
});
