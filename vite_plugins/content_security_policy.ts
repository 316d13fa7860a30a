import { loadEnv, type Plugin } from "vite";

/**
 * Writes the built pages' content security policy: scripts from the app itself alone, requests to the app, its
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
        `connect-src 'self' https: wss:${loopback}`,
        "object-src 'none'",
        "base-uri 'none'",
        "form-action 'self'",
      ].join("; ");
    },
    transformIndexHtml: () => [
      {
        tag: "meta",
        attrs: { "http-equiv": "Content-Security-Policy", content: policy },
        injectTo: "head-prepend",
      },
    ],
  };
}
