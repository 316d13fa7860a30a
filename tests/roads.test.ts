import type { Page } from "playwright-core";
import { expect, inject, test } from "vitest";
import { postIntent } from "./browser";
import { signIn, startApp } from "./start_app";

/** What lies over the main page, from below. */
const opened = (page: Page) =>
  page
    .locator("[data-route]:not([data-closing])")
    .evaluateAll((layers) => layers.slice(1).map((layer) => (layer as HTMLElement).dataset.route));

/** Loads a link in the place of the page. That can't keep a back before the user has touched it. */
const openLink = async (page: Page, link: string, screens: readonly string[]) => {
  await page.goto(`/application/${link}`);
  await expect.poll(() => opened(page)).toEqual(screens);
  await page.touchscreen.tap(180, 2);
};

/** One step at a time, also out of a hint that comes late. */
const backToMainPage = (page: Page) =>
  expect
    .poll(
      async () => {
        if ((await opened(page)).length > 0) await page.goBack();
        return opened(page);
      },
      { interval: 500 },
    )
    .toEqual([]);

/** What a shortcut on the phone's home screen does. */
const tapShortcut = (page: Page, link: string) => postIntent(page, { shortcut_action: link });

test("each app that the service offers opens something, and back leads to the main page", {
  timeout: 240_000,
}, async () => {
  const page = await startApp();
  await signIn(page);
  const { data } = await (await fetch(`${inject("address")}/v1/homePage/appApi/getSectoinApps/`)).json();
  const links: string[] = data.flatMap(({ apps }: { apps: { path: string }[] }) =>
    apps.map(({ path }) => path),
  );
  expect(links.length).toBeGreaterThan(30);
  for (const link of links) {
    await tapShortcut(page, link);
    await expect.poll(() => opened(page), { message: link }).not.toEqual([]);
    await page.locator("[data-route]:not([data-closing])").last().and(page.locator("[data-ready]")).waitFor();
    await backToMainPage(page);
  }
});

test("a link that comes into the window of the running app opens on top of what is open there", async () => {
  const page = await startApp();
  await page.addInitScript(() => {
    const launchQueue = { setConsumer: (take: unknown) => Reflect.set(window, "launch", take) };
    Object.defineProperty(window, "launchQueue", { value: launchQueue });
  });
  await page.reload();
  await page.getByText("ذکرشمار").first().tap();
  await expect.poll(() => opened(page)).toEqual(["counter_screen"]);

  // The browser hands it to the app, or loads it in the place of that.
  await page.waitForFunction(() => Reflect.has(window, "launch"));
  await page.evaluate(() =>
    Reflect.get(window, "launch")({ targetURL: `${location.origin}/application/idea/40` }),
  );
  await expect.poll(() => opened(page)).toEqual(["counter_screen", "IdeaDetailsScreen"]);
  await page.goBack();
  await backToMainPage(page);

  await page.getByText("پادکست").tap();
  // The main page below names it too.
  await page.locator("[data-route]").last().getByText("قنات").first().tap();
  await openLink(page, "idea/40", ["content_details", "IdeaDetailsScreen"]);
  await page.goBack();
  await expect.poll(() => opened(page)).toEqual(["content_details"]);
  await backToMainPage(page);
});

test("what lies below a link that was loaded in the app's place keeps still, and the app is left at once", async () => {
  const page = await startApp();
  await signIn(page);
  const openLinkOverCompletion = async () => {
    await page.getByRole("button", { name: "قرآن" }).first().tap();
    await page.getByRole("button", { name: /شرکت در ختم سراسری/ }).tap();
    await page.getByRole("button", { name: "متوجه شدم" }).tap();
    await expect.poll(() => opened(page)).toEqual(["QuranAlarmPage", "QuranCompletionScreen"]);
    await openLink(page, "idea/40", ["QuranCompletionScreen", "IdeaDetailsScreen"]);
  };
  await openLinkOverCompletion();
  await page.goBack();
  // Its rules come now.
  await expect.poll(() => opened(page)).toEqual(["QuranCompletionScreen", "dialog"]);

  for (const below of [["QuranCompletionScreen"], []]) {
    await openLink(page, "idea/40", [...below, "IdeaDetailsScreen"]);
  }
  await backToMainPage(page);

  await openLinkOverCompletion();
  await page.evaluate(() => history.go(-2));
  await page.locator("[data-route=IdeaDetailsScreen]").waitFor({ state: "detached" });
  // Whoever passes it by doesn't see them.
  expect(await opened(page)).toEqual([]);
  // The first page of the app lies before that of the link, and shows once more.
  await Promise.all([page.waitForEvent("load"), page.goBack()]);
  await page.goBack();
  await expect.poll(() => page.url()).toBe("about:blank");
});

test("a new note that is being written when a link is loaded in the app's place is among the notes on the way back", async () => {
  const page = await startApp();
  for (const name of ["یادداشت‌ها", "لیست یادداشت‌ها", "یادداشت جدید"]) {
    await page.getByRole("button", { name }).first().tap();
  }
  await page.getByLabel("عنوان یادداشت").fill("نان و پنیر");
  await page.getByLabel("یک یادداشت جدید").fill("از بازار");
  await openLink(page, "idea/40", ["NotesListScreen", "IdeaDetailsScreen"]);
  await page.goBack();
  await page.getByText("نان و پنیر").waitFor();
});

test.each([
  ["idea/40", "IdeaDetailsScreen"],
  ["private-campaign/1", "PrivateCampaignScreen"],
  ["religious-practice/0/1405-10-9", "ReligiousPracticeScreen"],
])(
  "the link %s opens %s in an app that was closed, and back leads to the main page",
  async (link, screen) => {
    const page = await startApp();
    await openLink(page, link, [screen]);
    await backToMainPage(page);
    await page.getByRole("button", { name: "منو" }).waitFor();
  },
);
