import { existsSync, openAsBlob, readFileSync, statSync } from "node:fs";
import { readFile } from "node:fs/promises";
import type { AddressInfo } from "node:net";
import { extname, join, normalize } from "node:path";
import { promisify } from "node:util";
import { type BrotliOptions, brotliCompress, constants, gzip } from "node:zlib";
import { serve } from "@hono/node-server";
import { Hono } from "hono";
import { Broker } from "../service/broker";
import { answerWithFile } from "../service/file_answer";
import { createService } from "../service/service";

const mediaTypes: Readonly<Record<string, string>> = {
  ".css": "text/css; charset=utf-8",
  ".html": "text/html; charset=utf-8",
  ".jpg": "image/jpeg",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".m4a": "audio/mp4",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".txt": "text/plain; charset=utf-8",
  ".wasm": "application/wasm",
  ".webmanifest": "application/manifest+json",
  ".woff2": "font/woff2",
};
const compressible = new Set([
  ".css",
  ".db",
  ".html",
  ".js",
  ".json",
  ".svg",
  ".txt",
  ".wasm",
  ".webmanifest",
]);

/** Packed once, as a host keeps its files. */
async function pack(file: string, encoding: "br" | "gzip"): Promise<Uint8Array<ArrayBuffer>> {
  const content = await readFile(file);
  return new Uint8Array(
    await (encoding === "br" ? packWithBrotli(content, brotliSettings) : packWithGzip(content)),
  );
}

const packWithBrotli = promisify<Buffer, BrotliOptions, Buffer>(brotliCompress);
const packWithGzip = promisify<Buffer, Buffer>(gzip);
const brotliSettings = { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } };

/** What a host should send with the files of a path: the build says it in a file, path by path. */
function readHeaders(folder: string): (path: string) => Record<string, string> {
  const rules = readFileSync(join(folder, "_headers"), "utf8")
    .split(/\n(?=\/)/)
    .map((rule) => {
      const [path = "", ...lines] = rule.trim().split(/\n\s+/);
      const headers = lines.map((line) => line.split(/: (.*)/).slice(0, 2));
      return { path, headers: Object.fromEntries(headers) };
    });
  const isFor = (rule: string, path: string) =>
    rule.endsWith("*") ? path.startsWith(rule.slice(0, -1)) : path === rule;
  return (path) =>
    Object.assign({}, ...rules.filter((rule) => isFor(rule.path, path)).map(({ headers }) => headers));
}

interface ServedApp {
  readonly address: string;
  close(): Promise<void>;
}

type Answer = (request: Request) => Response | Promise<Response>;

/**
 * Serves a built app and, on the same address, the stand-in of its service. Port 0 takes any free one. A test may come
 * between the two and whoever asks them.
 */
export async function serveApp(
  folder: string,
  port: number,
  comeBetween: (answer: Answer) => Answer = (answer) => answer,
): Promise<ServedApp> {
  const app = new Hono();
  const headersOf = readHeaders(folder);
  const packed = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();
  app.get("*", async (context, next) => {
    // The links that the app shares lie under /application/.
    const isApp = /^\/(application\/.*)?$/.test(context.req.path);
    const path = isApp ? "/index.html" : decodeURIComponent(context.req.path);
    const file = join(folder, normalize(path));
    if (!existsSync(file) || !statSync(file).isFile()) return next();
    const extension = extname(file);
    const headers: Record<string, string> = {
      ...headersOf(context.req.path),
      "content-type": mediaTypes[extension] ?? "application/octet-stream",
    };
    const accepted = context.req.header("accept-encoding") ?? "";
    if (!compressible.has(extension) || !/\b(br|gzip)\b/.test(accepted)) {
      return answerWithFile(context.req.raw, await openAsBlob(file), headers);
    }
    const encoding = /\bbr\b/.test(accepted) ? "br" : "gzip";
    headers["content-encoding"] = encoding;
    headers.vary = "accept-encoding";
    const key = `${encoding} ${file} ${statSync(file).mtimeMs}`;
    const answer = packed.get(key) ?? pack(file, encoding);
    packed.set(key, answer);
    return new Response(await answer, { headers });
  });
  const broker = await Broker.start();
  app.route("/", createService(broker));

  const server = await new Promise<ReturnType<typeof serve>>((resolve, reject) => {
    const started = serve({ fetch: comeBetween(app.fetch), port, hostname: "127.0.0.1" }, () =>
      resolve(started),
    );
    started.once("error", reject);
  });
  broker.listen(server);
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: async () => {
      await broker.close();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
