import { loadEnv, type Plugin } from "vite";
import { originOfHost } from "../src/core/build_settings.ts";
import { firstRequests } from "../src/features/home/first_requests.ts";

const styleLink = /<link rel="stylesheet" crossorigin href="\/([^"]+)">/g;

/**
 * Spares a first start on a slow network what it would wait for: the built page holds its styles, and asks for what
 * the main page shows before the scripts have come.
 */
export function firstLoad(): Plugin {
  let origin = "";
  return {
    name: "first-load",
    apply: "build",
    configResolved({ mode, root }) {
      const { VITE_API_HOST: host } = loadEnv(mode, root);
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
        // The links stay, for print alone: by them, parts that load later see that these styles are there.
        const filled = html.replace(
          styleLink,
          (link, file) => `<style>${readStyles(file)}</style>\n    ${link.replace(">", ' media="print">')}`,
        );
        const requests = path === "/index.html" ? firstRequests : [];
        const tags = requests.map((address) => ({
          tag: "link",
          attrs: { rel: "preload", as: "fetch", crossorigin: true, href: `${origin}${address}` },
        }));
        return { html: filled, tags };
      },
    },
  };
}
