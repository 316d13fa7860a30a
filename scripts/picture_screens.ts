import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { Phone } from "../tests/engines/phone";
import { type BrowserName, ensureBrowsers, findBrowser } from "./browsers";
import { mustRun } from "./run";
import { serveApp } from "./serve";

// Opens every screen in each engine, says which shows a fault or nothing, and leaves a picture of each in both looks.
// `npm run pictures firefox MainPage` takes only these engines and screens.

const engines: readonly BrowserName[] = ["chromium", "firefox", "webkit"];
const asked = process.argv.slice(2);
const folder = ".cache/pictures";

const isAsked = (name: string, all: readonly string[]) =>
  !asked.some((one) => all.includes(one)) || asked.includes(name);

/** What goes wrong in the page while it opens a screen. */
async function openScreen(name: string): Promise<string[]> {
  const faults: string[] = [];
  addEventListener("error", ({ message }) => void faults.push(message));
  addEventListener("unhandledrejection", ({ reason }) => void faults.push(String(reason)));
  await window.screenTester.visit(name).catch((error) => void faults.push(String(error)));
  if (!document.getElementById("root")!.textContent.trim()) faults.push("nothing to be seen");
  return faults;
}

async function takePictures(engine: BrowserName, address: string): Promise<string[]> {
  const phone = await Phone.open(engine, address);
  const { window: browser } = phone;
  const setLook = (look: string) =>
    browser.run(async (look) => {
      document.documentElement.dataset.look = look;
      await new Promise((resolve) => setTimeout(resolve, 300));
    }, look);
  try {
    await phone.startFirst();
    await phone.signIn();
    await browser.open(`${address}/tests/screens/screens.html`);
    await phone.find("منو");
    const names = await browser.run(() => window.screenTester.names);
    const faults: string[] = [];
    for (const name of names.filter((name) => isAsked(name, names))) {
      const found = await browser.run(openScreen, name);
      faults.push(...found.map((fault) => `${engine} ${name}: ${fault}`));
      for (const look of ["dark", "light"]) {
        await setLook(look);
        writeFileSync(`${folder}/${engine}/${name}_${look}.png`, await browser.takePicture());
      }
    }
    return faults;
  } finally {
    await phone.close();
  }
}

ensureBrowsers();
mustRun("npx", ["vite", "build", "--logLevel", "warn", "--mode", "test"]);
const served = await serveApp(".cache/test_build", 0);
const used = engines.filter((name) => isAsked(name, engines) && findBrowser(name));
for (const name of used) {
  rmSync(`${folder}/${name}`, { recursive: true, force: true });
  mkdirSync(`${folder}/${name}`, { recursive: true });
}
const runs = used.map((name) =>
  takePictures(name, served.address).catch((error) => [`${name} did not come to the end: ${error}`]),
);
const faults = (await Promise.all(runs)).flat();
await served.close();
console.log([...faults, `The pictures are in ${folder}/`].join("\n"));
process.exit(faults.length === 0 ? 0 : 1);
