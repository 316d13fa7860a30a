import type { Plugin } from "vite";
import { originOfHost } from "../src/core/build_settings.ts";
import { firstRequests } from "../src/features/home/first_requests.ts";

/** The file of what every start needs. The entry asks for it late, so the page has to ask for it ahead. */
const appFile = "app";
const styleLink = /<link rel="stylesheet" crossorigin href="\/([^"]+)">/g;

/**
 * Asks for the first answers, which `core/api/early_answers.ts` hands out. Not every browser gives to `fetch` what a
 * link has loaded ahead. After a while they are too old to be shown.
 */
const askEarly = (origin: string) => `earlyAnswers = new Map(${JSON.stringify(firstRequests)}.map((path) => {
  const url = new URL(path, "${origin}" || location.href).href;
  const answer = fetch(url, { signal: AbortSignal.timeout(60000) });
  answer.catch(() => {});
  return [url, answer];
}));
setTimeout(() => earlyAnswers.clear(), 60000);`;

/**
 * Spares a first start on a slow network what it would wait for: the built page holds its styles, and asks for what
 * the main page shows before the scripts have come.
 */
export function firstLoad(): Plugin {
  let origin = "";
  return {
    name: "first-load",
    apply: "build",
    configResolved({ env }) {
      const host = env.VITE_API_HOST;
      origin = host ? originOfHost(host) : "";
    },
    transformIndexHtml: {
      order: "post",
      handler(html, { bundle, path }) {
        const readStyles = (file: string) => {
          const asset = bundle?.[file];
          if (asset?.type !== "asset") throw new Error(`The build has no styles ${file}`);
          return asset.source.toString();
        };
        // The links stay and load nothing: by them, parts that load later see that these styles are there.
        const filled = html.replace(
          styleLink,
          (link, file) => `<style>${readStyles(file)}</style>\n    ${link.replace(">", " disabled>")}`,
        );
        if (path !== "/index.html") return filled;
        const chunks = Object.values(bundle ?? {}).filter((file) => file.type === "chunk");
        const app = chunks.find(({ name }) => name === appFile);
        if (!app) throw new Error(`The build has no file "${appFile}"`);
        const first = [app, ...chunks.filter(({ fileName }) => app.imports.includes(fileName))];
        if (first.some(({ moduleIds }) => moduleIds.some((id) => id.endsWith("/l10n/fa.ts")))) {
          throw new Error(
            "The main page waits for all texts: something it needs doesn't use l10n/first_texts",
          );
        }
        // Behind the page's own head: what says how the page is encoded must stand in its first kilobyte.
        const injectTo = "head" as const;
        const styles = [...(app.viteMetadata?.importedCss ?? [])].flatMap((file) => [
          { tag: "style", children: readStyles(file), injectTo },
          {
            tag: "link",
            attrs: { rel: "stylesheet", crossorigin: true, href: `/${file}`, disabled: true },
            injectTo,
          },
        ]);
        const scripts = first.map(({ fileName: file }) => ({
          tag: "link",
          attrs: { rel: "modulepreload", crossorigin: true, href: `/${file}` },
          injectTo,
        }));
        const requests = { tag: "script", children: askEarly(origin), injectTo };
        return { html: filled, tags: [requests, ...styles, ...scripts] };
      },
    },
  };
}
