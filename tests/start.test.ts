import type { BrowserContext, Page } from "playwright-core";
import { expect, inject, test } from "vitest";
import { appVersionInfo } from "../src/core/build_settings";
import { isInSight, openPhone } from "./browser";

const { build } = appVersionInfo;

const openNewPhone = () => openPhone({ permissions: ["notifications"] });

const mainPage = (page: Page) => page.getByRole("button", { name: "منو" }).waitFor();

/** The first start, which also asks for permissions. */
async function startFirst(phone: BrowserContext): Promise<Page> {
  const page = await phone.newPage();
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  await mainPage(page);
  return page;
}

test("inside a messenger the app says where notifications can be had, and copies what is shared", async () => {
  const phone = await openPhone();
  await phone.addInitScript(() => {
    Object.defineProperty(window, "localStorage", { value: null });
    Reflect.deleteProperty(window, "Notification");
    Reflect.deleteProperty(Navigator.prototype, "share");
    Clipboard.prototype.writeText = () => Promise.reject(new DOMException("", "NotAllowedError"));
  });
  const page = await phone.newPage();
  const errors: Error[] = [];
  page.on("pageerror", (error) => errors.push(error));
  await page.goto("/");
  await page.getByText("پیام‌رسان").waitFor();
  await page.getByRole("button", { name: "انجام شد" }).tap();
  await page.getByRole("button", { name: "منو" }).tap();
  await page.getByRole("dialog").getByRole("button", { name: "معرفی به دیگران" }).tap();
  await page.getByText("متن کپی شد").waitFor();
  await page.goBack();
  await page.getByRole("button", { name: "چیزی را جستجو کنید" }).tap();
  const field = page.getByRole("searchbox");
  await field.press("Control+V");
  expect(await field.inputValue()).toContain("http");
  expect(errors).toEqual([]);
});

test("the app starts without a network, with the fonts of the Quran and of prayers", {
  tags: ["oldest"],
}, async () => {
  const phone = await openNewPhone();
  const page = await startFirst(phone);
  await page.evaluate(() => navigator.serviceWorker.ready);
  await phone.setOffline(true);
  await page.reload();
  await mainPage(page);
  await page.evaluate(() =>
    Promise.all(["NaskhQurani", "Neirizi"].map((family) => document.fonts.load(`16px ${family}`, "ب"))),
  );
});

test("a first start waits for no font but the two small ones", async () => {
  const phone = await openPhone({ permissions: ["notifications"], serviceWorkers: "block" });
  const fonts: string[] = [];
  phone.on("request", (request) => {
    if (request.resourceType() === "font") fonts.push(request.url().replace(/.*\/|-[^-]+$/g, ""));
  });
  const page = await phone.newPage();
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).waitFor();
  expect(fonts.sort()).toEqual(["Persian-Bold", "Persian-Regular"]);
});

test("a later start shows the main page before any script has run", async () => {
  const phone = await openNewPhone();
  const page = await startFirst(phone);
  await page.evaluate(() => navigator.serviceWorker.ready);
  await page.getByText("تقویم").first().waitFor();
  await page.waitForFunction(() => caches.match("/first-picture"));
  await (await phone.newCDPSession(page)).send("Emulation.setScriptExecutionDisabled", { value: true });
  const answer = await page.reload();
  await page.getByText("تقویم").first().waitFor();
  // This page comes from the phone. It is still none that others may frame.
  expect(answer?.headers()["content-security-policy"]).toContain("frame-ancestors 'none'");
});

test.each<[string, RegExp, "abort" | "stall"]>([
  ["the service does not answer", /\/v1\//, "stall"],
  ["the service worker cannot be had", /service_worker\.js/, "abort"],
  ["the database engine cannot be had", /\.wasm/, "abort"],
])("the main page comes although %s", async (_, address, fault) => {
  const phone = await openNewPhone();
  await phone.route(address, (route) => (fault === "abort" ? route.abort() : undefined));
  await startFirst(phone);
});

test("what runs beside the main page follows when it could not be had at first", async () => {
  const phone = await openNewPhone();
  let isLost = true;
  await phone.route(/start_services-.*\.js/, (route) => (isLost ? route.abort() : route.continue()));
  const page = await startFirst(phone);
  isLost = false;
  await page.evaluate(() => navigator.serviceWorker.ready);
});

/** As browsers do that ask only once for a script: to them it is lost in this window, though the server has it. */
const loseScript = (phone: BrowserContext, script: RegExp, isLost: () => boolean) =>
  phone.route(script, (route) =>
    route.request().method() === "GET" && isLost() ? route.abort() : route.continue(),
  );

const openNewbie = () => openPhone({ permissions: ["notifications"], serviceWorkers: "block" });

test("a screen that was lost to the window comes with a new start of the app, which isn't tried on and on", async () => {
  const phone = await openNewbie();
  const page = await startFirst(phone);
  let starts = 0;
  page.on("load", () => {
    starts += 1;
  });
  await loseScript(phone, /counter_screen-.*js/, () => starts < 1);
  await loseScript(phone, /calendar_main_screen-.*js/, () => true);
  await page.getByText("ذکرشمار").first().tap();
  await page.getByRole("button", { name: "تعداد", exact: true }).waitFor();
  expect(starts).toBe(1);
  await page.goBack();
  await page.getByText("تقویم").first().tap();
  await page.getByRole("button", { name: "تلاش مجدد" }).waitFor();
  await page.waitForTimeout(3000);
  expect(starts).toBeLessThan(3);
});

test("what runs beside the screens and was lost to the window waits until nothing is typed, and brings the link along", async () => {
  const phone = await openNewbie();
  const page = await startFirst(phone);
  const services = /start_services-.*js/;
  await phone.route(services, (route) => route.abort());
  await page.goto("/application/idea/40");
  await page.getByRole("button", { name: "پروفایل" }).tap();
  await page.getByRole("button", { name: "ورود به حساب" }).tap();
  const contact = page.getByLabel("ایمیل / شماره همراه");
  await contact.fill("09121234567");
  let isLost = true;
  page.on("load", () => {
    isLost = false;
  });
  await phone.unroute(services);
  await loseScript(phone, services, () => isLost);
  await page.waitForEvent("requestfailed", (request) => services.test(request.url()));
  // Longer than a start of the app would wait.
  await page.waitForTimeout(7000);
  expect(await contact.inputValue()).toBe("09121234567");
  await page.goBack();
  await page.locator("[data-route=IdeaDetailsScreen]").waitFor();
});

test("back from a link that was only looked at leads to the screen that was open before", async () => {
  const page = await startFirst(await openNewPhone());
  const count = page.getByRole("button", { name: "تعداد", exact: true });
  await page.getByText("ذکرشمار").first().tap();
  await count.waitFor();
  await page.goto("/application/idea/40");
  await page.locator("[data-route=IdeaDetailsScreen]").waitFor();
  await page.goBack();
  await count.waitFor();
  // Whoever loads the app again has had enough of what was open.
  await page.reload();
  await mainPage(page);
});

test("back from a link leads to where the Quran was read", async () => {
  const page = await startFirst(await openNewPhone());
  await page.getByText("قرآن کریم").first().tap();
  await page.getByRole("button", { name: /متن کامل/ }).tap();
  await page.getByRole("button", { name: "سوره بقره", exact: true }).tap();
  const verse = page.getByRole("button", { name: "آیه 30", exact: true });
  await verse.evaluate((element) => element.scrollIntoView());
  await page.waitForTimeout(1000);
  await page.goto("/application/idea/40");
  await page.locator("[data-route=IdeaDetailsScreen]").waitFor();
  await page.goBack();
  await expect.poll(() => isInSight(verse)).toBe(true);
});

test("a link that is tapped while the app starts opens over the one that has started it, and each only once", async () => {
  const page = await startFirst(await openNewPhone());
  const opened = () =>
    page.locator("[data-route]:not([data-closing])").evaluateAll((layers) => layers.length - 1);
  await page.addInitScript(() => {
    const isReload = performance.getEntriesByType("navigation")[0]?.toJSON().type === "reload";
    const waiting = isReload ? ["41"] : ["40", "41"];
    const launchQueue = {
      setConsumer: (take: (launch: object) => void) => {
        for (const id of waiting) take({ targetURL: `${location.origin}/application/idea/${id}` });
        document.documentElement.dataset.launched = "";
      },
    };
    Object.defineProperty(window, "launchQueue", { value: launchQueue });
  });
  await page.goto("/application/idea/40");
  await expect.poll(opened).toBe(2);
  await page.reload();
  await page.locator("[data-launched]").waitFor({ state: "attached" });
  await mainPage(page);
  expect(await opened()).toBe(0);
});

test("a start that fails offers another try", async () => {
  const page = await (await openNewPhone()).newPage();
  await page.addInitScript(() => {
    if (sessionStorage.getItem("failed")) return;
    sessionStorage.setItem("failed", "yes");
    IDBFactory.prototype.databases = () => Promise.reject(new DOMException("", "UnknownError"));
  });
  await page.goto("/");
  await page.getByRole("link", { name: "تلاش مجدد" }).tap();
  await page.getByRole("button", { name: "انجام شد" }).waitFor();
});

test.each([
  ["a browser that refuses to store anything", "کوکی‌ها را مجاز کنید", "SecurityError", "UnknownError"],
  ["a full phone", "حافظهٔ گوشی پر است", undefined, "QuotaExceededError"],
])("%s is told apart from other failures", async (_, told, refusal, failure) => {
  const page = await (await openNewPhone()).newPage();
  await page.addInitScript(
    ([refusal, failure]) => {
      if (refusal) {
        Object.defineProperty(window, "localStorage", {
          get() {
            throw new DOMException("", refusal);
          },
        });
      }
      IDBFactory.prototype.databases = () => Promise.reject(new DOMException("", failure));
    },
    [refusal, failure],
  );
  await page.goto("/");
  await page.getByText(told).waitFor();
});

test("the return from a payment is told until it is closed, and leads back to the main page", {
  tags: ["oldest"],
}, async () => {
  const page = await startFirst(await openNewPhone());
  await page.goto("/?link=velmor-application://application/payment?data=true,185,ABC123");
  const receipt = page.getByRole("dialog").getByText("ABC123");
  await receipt.waitFor();
  await page.reload();
  await receipt.tap();
  await page.goto("/application/aboutUs");
  await page.getByRole("button", { name: "بازگشت" }).tap();
  await receipt.tap();
  await page.goBack();
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await page.reload();
  await mainPage(page);
  expect(await page.getByRole("dialog").count()).toBe(0);
});

test("a newer build can be put off, unless it is required", async () => {
  const page = await startFirst(await openNewPhone());
  const offer = (data: object) =>
    page.route(/getLastVersion/, (route) =>
      route.fulfill({ json: { data: { version: String(build + 1), ...data } } }),
    );
  await offer({});
  await page.reload();
  await page.getByRole("button", { name: "بعدا" }).tap();
  await page.getByRole("dialog").waitFor({ state: "detached" });

  await offer({ require_for: build });
  await page.reload();
  const update = page.getByRole("dialog", { name: "بروزرسانی" });
  await update.waitFor();
  await page.goBack();
  await update.getByText("این صفحه را ببندید").waitFor();
});

test("a message of the service shows, and a tap on it opens what it is about", async () => {
  const phone = await openNewPhone();
  const page = await startFirst(phone);
  // The browser throws away what comes before that.
  await page.waitForFunction(async () => (await navigator.serviceWorker.ready).active?.state === "activated");
  const devTools = await phone.newCDPSession(page);
  const registered = new Promise<string>((resolve) => {
    devTools.on("ServiceWorker.workerRegistrationUpdated", ({ registrations }) => {
      if (registrations[0]) resolve(registrations[0].registrationId);
    });
  });
  await devTools.send("ServiceWorker.enable");
  const message = {
    origin: inject("address"),
    registrationId: await registered,
    data: JSON.stringify({ notification: { title: "پیام تازه" }, data: { projectName: "notification" } }),
  };
  const worker = phone.serviceWorkers()[0]!;
  const tap = async () => {
    const { registration } = self as unknown as ServiceWorkerGlobalScope;
    const [notification] = await registration.getNotifications();
    if (!notification) return undefined;
    const type = Reflect.get(self, "NotificationEvent");
    self.dispatchEvent(new type("notificationclick", { notification }));
    return notification.title;
  };
  // It may throw away one that comes later, too.
  const sendAndTap = async () => {
    await devTools.send("ServiceWorker.deliverPushMessage", message);
    return worker.evaluate(tap);
  };
  await expect.poll(sendAndTap, { interval: 500, timeout: 30_000 }).toBe("پیام تازه");
  await page.getByText("اطلاعیه‌های من").waitFor();
});

test("an error that nothing has caught is reported where the service wants it", async () => {
  const phone = await openNewPhone();
  const key = inject("address").replace("//", "//key@");
  await phone.route(/getLastVersion/, (route) =>
    route.fulfill({ json: { data: { version: String(build), sentry_token: `${key}/7` } } }),
  );
  const page = await startFirst(phone);
  await page.reload();
  await mainPage(page);
  const reported = phone.waitForEvent("request", (request) => request.url().includes("/api/7/envelope/"));
  await page.evaluate(() => void setTimeout(() => Promise.reject(new Error("broken"))));
  expect((await reported).postData()).toContain("broken");
});
