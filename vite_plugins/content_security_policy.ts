import { createHash } from "node:crypto";
import { writeFileSync } from "node:fs";
import type { Plugin } from "vite";

/** Names under built/ carry a hash of their content. The page and the service worker say which of them are in use. */
const cacheTimes = {
  "/built/*": "public, max-age=31536000, immutable",
  "/": "no-cache",
  "/application/*": "no-cache",
  "/index.html": "no-cache",
  "/azan.html": "no-cache",
  "/service_worker.js": "no-cache",
  "/manifest.webmanifest": "no-cache",
};

/**
 * Lets scripts come from the app and the page itself alone, and requests go to the app, its service and the web. The
 * policy stands in the built pages, and for the host in the file `_headers` beside them: workers know no other, and
 * only there can it say that no page may frame the app. The development server's own scripts would not pass, so it has
 * none.
 */
export function contentSecurityPolicy(): Plugin {
  const hashes = new Set<string>();
  let rules: readonly string[] = [];
  const policyWith = (inlineScripts: Iterable<string>) =>
    [["script-src 'self' 'wasm-unsafe-eval'", ...inlineScripts].join(" "), ...rules].join("; ");
  return {
    name: "content-security-policy",
    apply: "build",
    configResolved({ env }) {
      const host = env.VITE_API_HOST;
      const loopback = host && /^(localhost|127\.|\[::1\])/.test(host) ? ` http://${host}` : "";
      rules = [
        "default-src 'self'",
        // Parts of the page set their own measures while it runs.
        "style-src 'self' 'unsafe-inline'",
        `img-src 'self' https: data: blob:${loopback}`,
        `media-src 'self' https: blob:${loopback}`,
        `connect-src 'self' https: wss:${loopback}${loopback.replace("http:", "ws:")}`,
        "object-src 'none'",
        "base-uri 'none'",
        "form-action 'self'",
      ];
    },
    transformIndexHtml: {
      order: "post",
      handler(html) {
        const scripts = [...html.matchAll(/<script>(.*?)<\/script>/gs)].map(([, script]) => script!);
        const ownHashes = scripts.map((script) => {
          const digest = createHash("sha256").update(script).digest("base64");
          return `'sha256-${digest}'`;
        });
        for (const hash of ownHashes) hashes.add(hash);
        const attrs = { "http-equiv": "Content-Security-Policy", content: policyWith(ownHashes) };
        return [{ tag: "meta", attrs, injectTo: "head-prepend" }];
      },
    },
    writeBundle({ dir }) {
      const headers = [
        "/*",
        `  Content-Security-Policy: ${policyWith(hashes)}; frame-ancestors 'none'`,
        "  X-Content-Type-Options: nosniff",
        ...Object.entries(cacheTimes).flatMap(([path, time]) => [path, `  Cache-Control: ${time}`]),
      ];
      writeFileSync(`${dir}/_headers`, `${headers.join("\n")}\n`);
    },
  };
}
