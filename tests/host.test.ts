import { expect, onTestFinished, test } from "vitest";
import { serveApp } from "../scripts/serve";
import { appVersionInfo } from "../src/core/build_settings";
import { takeOverMessage } from "../src/platform/newer_build/fetch_newer_build";
import { openPage } from "./browser";
import { startApp } from "./start_app";

/** A host of its own for one test, which answers as that wants. Gives its address. */
async function openHost(
  answer: (path: string, askServer: (path?: string) => Promise<Response>) => Response | Promise<Response>,
): Promise<string> {
  const { address, close } = await serveApp(".cache/test_build", 0, (server) => (request) => {
    const { origin, pathname, search } = new URL(request.url);
    return answer(pathname, async (path = pathname) => {
      const asked = new Request(origin + path + search, request);
      // So that the test can read what comes.
      asked.headers.delete("accept-encoding");
      return server(asked);
    });
  });
  onTestFinished(close);
  return address;
}

const appPage = /^\/index\.html$/;
const screenFile = /^\/built\/counter_screen-.*\.js$/;
const maintenance = () => new Response("<!doctype html>", { headers: { "content-type": "text/html" } });

/** Nobody but the service worker asks for these files before the second start. */
test.each<[string, RegExp, times: number, (answer: Response) => Response | Promise<Response>]>([
  [
    "the page of an earlier build",
    appPage,
    1,
    async (answer) => new Response((await answer.text()).replaceAll("/built/", "/older/"), answer),
  ],
  [
    "what a content blocker writes into each page",
    /^\/(index\.html)?$/,
    Number.POSITIVE_INFINITY,
    async (answer) => {
      const page = (await answer.text()).replace(
        "<head>",
        '<head><script src="https://blocker.test/x.js"></script>',
      );
      return new Response(page, { headers: { "content-type": "text/html" } });
    },
  ],
  ["a page in place of a script", screenFile, 1, maintenance],
  ["that it is busy", screenFile, 3, () => new Response("", { status: 503 })],
])("an app that was kept while the host answered with %s is whole", async (_, file, times, spoil) => {
  let spoiled = 0;
  const address = await openHost(async (path, askServer) => {
    const answer = await askServer();
    if (!file.test(path) || spoiled >= times) return answer;
    spoiled += 1;
    return spoil(answer);
  });
  const page = await startApp({ baseURL: address });
  await page.evaluate(() => navigator.serviceWorker.ready.then(() => {}));
  await page.context().setOffline(true);
  await page.reload();
  await page.getByText("ذکرشمار").first().tap();
  await page.getByRole("button", { name: "تعداد", exact: true }).waitFor();
});

test("a picture that was seen is there without a network, whatever its host calls it, but no page in its place nor a huge one", async () => {
  const address = await openHost(async (path, askServer) => {
    const [, type] = /^\/called\/(.*)/.exec(path) ?? [];
    if (!type) return askServer();
    const picture = await askServer("/images/home_screen_icon.png");
    const weight = new Uint8Array(type === "image/png" ? 3_000_000 : 0);
    return new Response(new Blob([await picture.blob(), weight]), { headers: { "content-type": type } });
  });
  const page = await openPage("/kit.html", { baseURL: address });
  await page.evaluate(async () => {
    await navigator.serviceWorker.register("/service_worker.js");
    await navigator.serviceWorker.ready;
  });
  await page.reload();
  const showPictures = () =>
    page.evaluate(() => {
      const show = async (type: string) => {
        const picture = new Image();
        picture.src = `/called/${type}`;
        await picture.decode();
        return type;
      };
      const types = ["application/octet-stream", "text/html", "image/png"];
      return Promise.allSettled(types.map(show)).then((shown) =>
        shown.flatMap((picture) => (picture.status === "fulfilled" ? picture.value : [])),
      );
    });
  expect(await showPictures()).toEqual(expect.arrayContaining(["application/octet-stream", "image/png"]));
  await page.context().setOffline(true);
  await page.reload();
  expect(await showPictures()).toEqual(["application/octet-stream"]);
});

test("an update comes whole or not at all", async () => {
  const updated: RegExp[] = [];
  const address = await openHost(async (path, askServer) => {
    if (path.startsWith("/built/next-")) return askServer(path.replace("next-", "main-"));
    const answer = await askServer();
    if (!updated.some((files) => files.test(path))) return answer;
    const text = (await answer.text()).replaceAll("built/main-", "built/next-");
    return new Response(text.replace(/"revision":"\w(?=\w+","url":"index.html")/, '"revision":"_'), answer);
  });
  const page = await openPage("/kit.html", { baseURL: address });
  await page.evaluate(async () => {
    await navigator.serviceWorker.register("/service_worker.js");
    await navigator.serviceWorker.ready;
  });
  const update = () =>
    page.evaluate(async () => {
      const registration = await navigator.serviceWorker.ready;
      const found = new Promise((happen) => registration.addEventListener("updatefound", happen));
      await registration.update();
      await found;
      const newer = registration.installing!;
      await new Promise((settle) => newer.addEventListener("statechange", settle, { once: true }));
      return newer.state;
    });
  updated.push(/service_worker/);
  expect(await update()).toBe("redundant");
  updated.push(/\.html$/);
  expect(await update()).toBe("installed");
});

/** A host that gets a new build, without these files of the one before. */
async function openUpdatedHost(gone = /./) {
  let folder = "built";
  const address = await openHost(async (path, askServer) => {
    const [, asked, file] = /^\/(built|newer)(\/.*)/.exec(path) ?? [];
    const isGone = asked && asked !== folder && gone.test(path);
    if (path === "/service_worker.js" || isGone) return new Response("", { status: 404 });
    const answer = await askServer(file && `/built${file}`);
    const isText = /html|javascript|css/.test(answer.headers.get("content-type") ?? "");
    const inFolder = async () => (await answer.text()).replaceAll("built/", `${asked ?? folder}/`);
    return isText ? new Response(await inFolder(), answer) : answer;
  });
  const update = () => {
    folder = "newer";
  };
  return { address, update };
}

test("a new build on the server takes over when a screen of the old one is gone", async () => {
  const { address, update } = await openUpdatedHost();
  const page = await startApp({ baseURL: address });
  update();
  await page.getByText("ذکرشمار").first().tap();
  await page.getByRole("button", { name: "تعداد", exact: true }).waitFor();
  await page.goBack();
  await page.getByRole("button", { name: "منو" }).tap();
  await page.getByRole("dialog").waitFor();
});

test("a new build on the server waits until a form has got what the user chooses for it", async () => {
  const { address, update } = await openUpdatedHost(/privacy_policy/);
  const page = await startApp({ baseURL: address });
  await page.getByRole("button", { name: "پروفایل" }).tap();
  await page.getByRole("button", { name: "ورود به حساب" }).tap();
  const contact = page.getByLabel("ایمیل / شماره همراه");
  await contact.fill("09121234567");
  update();
  await page.getByRole("button", { name: "سیاست حفظ حریم خصوصی" }).tap();
  await page.getByRole("alert").waitFor();
  await page.goBack();
  expect(await contact.inputValue()).toBe("09121234567");
  const begins = page.waitForEvent("load");
  await page.goBack();
  await begins;
});

test("an update that one window starts also reaches the others, each at its screen", async () => {
  let isUpdated = false;
  const address = await openHost(async (path, askServer) => {
    const answer = await askServer();
    if (path !== "/service_worker.js" || !isUpdated) return answer;
    const headers = { "content-type": "text/javascript" };
    return new Response(`${await answer.text()}\n// 2`, { headers });
  });
  const first = await startApp({ baseURL: address });
  await first.evaluate(() => navigator.serviceWorker.ready.then(() => {}));
  await first.reload();
  const other = await first.context().newPage();
  await other.goto("/");
  await other.getByText("ذکرشمار").first().tap();
  const count = other.getByRole("button", { name: "تعداد", exact: true });
  await count.waitFor();
  // Under the tests' eyes, Chromium lets no other worker take over from one that was busy when it was asked to.
  for (const each of [first, other]) await each.waitForLoadState("networkidle");
  isUpdated = true;
  const begins = other.waitForEvent("load");
  await first.evaluate(async (message) => {
    const registration = await navigator.serviceWorker.ready;
    await registration.update();
    const newer = registration.installing ?? registration.waiting!;
    while (newer.state === "installing") await new Promise((next) => setTimeout(next, 100));
    newer.postMessage(message);
  }, takeOverMessage);
  await begins;
  await count.waitFor();
});

test("who starts an update before its files have come waits for them, and gets it in this window", async () => {
  let isUpdated = false;
  const address = await openHost(async (path, askServer) => {
    const answer = await askServer();
    if (!isUpdated) return answer;
    if (path.includes("getLastVersion")) {
      return Response.json({ data: { version: String(appVersionInfo.build + 1), link: address } });
    }
    if (path !== "/service_worker.js") return answer;
    await new Promise((come) => setTimeout(come, 3000));
    return new Response(`${await answer.text()}\n// 2`, { headers: { "content-type": "text/javascript" } });
  });
  const page = await startApp({ baseURL: address });
  await page.evaluate(() => navigator.serviceWorker.ready.then(() => {}));
  isUpdated = true;
  await page.reload();
  const update = page.getByRole("dialog", { name: "بروزرسانی" });
  await update.getByRole("button", { name: "بروزرسانی" }).tap();
  const begins = page.waitForEvent("load");
  await update.getByText("در حال دریافت").waitFor();
  await begins;
  expect(page.context().pages()).toHaveLength(1);
});
