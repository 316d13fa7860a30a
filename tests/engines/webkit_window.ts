import { spawn } from "node:child_process";
import { once } from "node:events";
import { createServer } from "node:net";
import { findBrowser } from "../../scripts/browsers";
import { type EngineWindow, phoneSize } from "./engine_window";

/** What iPhones have and this browser must be told to have. It keeps no files, as an iPhone's private window. */
const features = ["+ScreenOrientationAPI", "+FileSystem", "+StorageAPI"];
/** As on an iPhone, what can be heard waits for a tap. */
const sounds = "--autoplay-policy=allow-without-sound";
const recordings = "--enable-media-stream=TRUE";

async function findFreePort(): Promise<number> {
  const server = createServer().listen(0, "127.0.0.1");
  await once(server, "listening");
  const { port } = server.address() as { port: number };
  server.close();
  return port;
}

/** Safari's engine, by the WebDriver protocol. */
export async function openWebkitWindow(): Promise<EngineWindow> {
  const port = await findFreePort();
  const [driverPath, screenPath] = findBrowser("webkit")!;
  const screen = ["--auto-servernum", "--server-args=-screen 0 1280x1024x24"];
  const driver = spawn(screenPath!, [...screen, driverPath!, `--port=${port}`], {
    stdio: "ignore",
    detached: true,
  });
  const end = () => void process.kill(-driver.pid!);

  const send = async (method: string, path: string, body?: object) => {
    const answer = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: JSON.stringify(body) });
    const { value } = await answer.json();
    if (!answer.ok) throw new Error(`${value.error}: ${value.message}`);
    return value;
  };
  const isReady = () =>
    send("GET", "/status").then(
      () => true,
      () => false,
    );
  while (!(await isReady())) {
    if (driver.exitCode !== null) throw new Error("WebKit's driver has ended before it was ready");
    await new Promise((resolve) => setTimeout(resolve, 100));
  }

  try {
    const browserOptions = { args: ["--automation", `--features=${features}`, sounds, recordings] };
    const { sessionId } = await send("POST", "/session", {
      capabilities: { alwaysMatch: { "webkitgtk:browserOptions": browserOptions } },
    });
    const ask = (method: string, command: string, body?: object) =>
      send(method, `/session/${sessionId}/${command}`, body);
    await ask("POST", "timeouts", { script: 120_000 });
    await ask("POST", "window/rect", phoneSize);
    return {
      open: (url) => ask("POST", "url", { url }),
      async run(work, ...values) {
        // An error of the page comes back whole only this way.
        const script = `const [values, tell] = arguments;
          Promise.try(${work}, ...values).then((value) => tell({ value }), (error) => tell({ error: String(error) }));`;
        const { value, error } = await ask("POST", "execute/async", { script, args: [values] });
        if (error) throw new Error(error);
        return value;
      },
      async tap({ x, y }) {
        const actions = [
          { type: "pointerMove", x: Math.round(x), y: Math.round(y) },
          { type: "pointerDown", button: 0 },
          { type: "pointerUp", button: 0 },
        ];
        await ask("POST", "actions", { actions: [{ type: "pointer", id: "finger", actions }] });
      },
      async write(text) {
        const actions = [...text].flatMap((value) => [
          { type: "keyDown", value },
          { type: "keyUp", value },
        ]);
        await ask("POST", "actions", { actions: [{ type: "key", id: "keyboard", actions }] });
      },
      takePicture: async () => Buffer.from(await ask("GET", "screenshot"), "base64"),
      countWindows: async () => (await ask("GET", "window/handles")).length,
      async close() {
        await ask("DELETE", "").finally(end);
      },
    };
  } catch (error) {
    end();
    throw error;
  }
}
