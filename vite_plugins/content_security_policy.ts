import { createHash } from "node:crypto";
import { loadEnv, type Plugin } from "vite";

/**
 * Writes the built pages' content security policy: scripts from the app and the page itself alone, requests to the app, its
 * service and the web. The development server's own scripts would not pass, so it has none.
 */
export function contentSecurityPolicy(): Plugin {
  let policy = "";
  return {
    name: "content-security-policy",
    apply: "build",
    configResolved({ mode, root }) {
      const { VITE_API_HOST: host } = loadEnv(mode, root);
      const loopback = host && /^(localhost|127\.|\[::1\])/.test(host) ? ` http://${host}` : "";
      policy = [
        "default-src 'self'",
        "script-src 'self' 'wasm-unsafe-eval'",
        // Parts of the page set their own measures while it runs.
        "style-src 'self' 'unsafe-inline'",
        `img-src 'self' https: data: blob:${loopback}`,
        `media-src 'self' https: blob:${loopback}`,
        `connect-src 'self' https: wss:${loopback}${loopback.replace("http:", "ws:")}`,
        "object-src 'none'",
        "base-uri 'none'",
        "form-action 'self'",
      ].join("; ");
    },
    transformIndexHtml: {
      order: "post",
      handler(html) {
        const scripts = [...html.matchAll(/<script>(.*?)<\/script>/gs)].map(([, script]) => script!);
        const hashes = scripts.map((script) => createHash("sha256").update(script).digest("base64"));
        const sources = ["script-src", ...hashes.map((hash) => `'sha256-${hash}'`)].join(" ");
        return [
          {
            tag: "meta",
            attrs: {
              "http-equiv": "Content-Security-Policy",
              content: policy.replace("script-src", sources),
            },
            injectTo: "head-prepend",
          },
        ];
      },
    },
  };
}
