import { createHash } from "node:crypto";
import { existsSync, readFileSync } from "node:fs";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vite";
import { VitePWA } from "vite-plugin-pwa";
import { oldestBrowsers } from "./scripts/supported_browsers.ts";
import { browserSupport } from "./vite_plugins/browser_support.ts";
import { contentSecurityPolicy } from "./vite_plugins/content_security_policy.ts";
import { databaseFiles } from "./vite_plugins/database_files.ts";
import { firstLoad } from "./vite_plugins/first_load.ts";
import { fonts } from "./vite_plugins/fonts.ts";
import { icons } from "./vite_plugins/icons.ts";

/** Where `npm run dev` puts the stand-in of the service; another one where it is started by itself. */
const standInPort = Number(process.env.STAND_IN_PORT ?? 5174);

/** Only in the test build: the developers' page with every component, and the pages of tests and measurements. */
const testPages = ["tests/screens/screens.html", "kit.html", "bench/page.html", "bench/empty.html"];

/** Only a build for users goes to `dist/`: what runs with the stand-in of the service leaves it alone. */
const outDir = (mode: string) => (mode === "production" ? "dist" : `.cache/${mode}_build`);

/** As the browser takes it (`integrity`). */
const digestOf = (file: string) =>
  `sha256-${createHash("sha256").update(readFileSync(file)).digest("base64")}`;

/** How the build could be faster or its files fewer is nothing for those who only start the app. */
const checks = {
  bundlerTimings: false,
  ineffectiveChunkOptimization: false,
  ineffectiveDynamicImport: false,
};

const groups = [
  // What the entry does while the rest still comes.
  {
    name: "first",
    test: /preload-helper|\/src\/(core\/settings|platform\/(settings_storage|window_sleep)|ui\/screen\/next_paint)/,
    priority: 3,
  },
  { name: "react", test: /\/node_modules\/(react|react-dom|scheduler)\//, priority: 2 },
  // Without imports of the app's own, it keeps its name: its half of all scripts need not come again with each build.
  { name: "map_engine", test: /\/node_modules\/(maplibre-gl|world-atlas)\//, priority: 2 },
  // One file for all that every start needs: each further one takes its time on the way to the first picture.
  // The entries stay out of it, since other pages load this file too.
  {
    name: "app",
    test: /\/src\/(start\/(start_app|resolve_screen|register)|ui\/screen\/navigator_view)/,
    priority: 1,
  },
  // What several screens share, in two files instead of hundreds of small ones.
  { name: "kit", test: /\/src\/(ui|core|dates|platform)\//, minShareCount: 3 },
  { name: "features", test: /\/src\/features\//, minShareCount: 3 },
];

/** Of a build for users; the workers are builds of their own. */
const supportCheck = (mode: string) => (mode === "test" ? [] : [browserSupport()]);

export default defineConfig(({ mode }) => ({
  publicDir: "assets",
  // The settings of `.env`, too, are those of a build for users.
  envDir: mode === "production" ? "." : false,
  plugins: [
    react(),
    fonts(),
    icons(),
    databaseFiles(),
    firstLoad(),
    contentSecurityPolicy(),
    supportCheck(mode),
    VitePWA({
      strategies: "injectManifest",
      srcDir: "src",
      filename: "service_worker.ts",
      injectRegister: false,
      integration: {
        configureCustomSWViteBuild: (config) => {
          config.logLevel = "warn";
        },
      },
      manifest: false,
      injectManifest: {
        rollupFormat: "iife",
        buildPlugins: { vite: supportCheck(mode) },
        // Of the fonts the app's own, and those that the Quran and the prayers begin with: no other one joins their
        // letters under all the signs. The others are kept once they were used.
        globPatterns: [
          "**/*.{html,js,css,svg,wasm,m4a,mp3,webmanifest}",
          "built/{Persian,Vazirmatn-FD}-{Regular,Bold}-*.woff2",
          "built/amiri-*-400-*.woff2",
        ],
        // Other ways to run the database, which the app doesn't take.
        globIgnores: ["built/sqlite3-{worker1,opfs}-*"],
        maximumFileSizeToCacheInBytes: 4_000_000,
        // By its digest the worker knows a file from whatever else a host may send in its place. Pages have none: content
        // blockers write into them.
        manifestTransforms: [
          (files) => ({
            manifest: files.map((file) =>
              file.url.endsWith(".html")
                ? file
                : { ...file, integrity: digestOf(`${outDir(mode)}/${file.url}`) },
            ),
          }),
        ],
      },
    }),
  ],
  build: {
    target: Object.entries(oldestBrowsers).map(([name, version]) => name + version),
    outDir: outDir(mode),
    assetsDir: "built",
    emptyOutDir: true,
    // The engine of the map, with the world's borders, loads with the map alone.
    chunkSizeWarningLimit: 2000,
    modulePreload: { polyfill: false },
    rolldownOptions: {
      checks,
      input: [
        "index.html",
        "azan.html",
        ...(mode === "test" ? testPages.filter((page) => existsSync(page)) : []),
      ],
      output: { codeSplitting: { groups } },
    },
  },
  server: {
    watch: { ignored: ["**/.cache/**", "**/dist/**"] },
    // It keeps this server's own address, and with it the files that the stand-in names are the app's own.
    proxy: {
      "^/(v1|api|stand-in)/": { target: `http://localhost:${standInPort}` },
      "/mqtt": { target: `ws://localhost:${standInPort}`, ws: true },
    },
  },
  worker: { format: "es" as const, plugins: () => supportCheck(mode), rolldownOptions: { checks } },
}));
