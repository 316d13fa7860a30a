import { createHash } from "node:crypto";
import type { Plugin } from "vite";

interface BuiltFile {
  /** Such as "icons.svg". */
  readonly name: string;
  /** The member of `import.meta.env` that holds the file's address. */
  readonly variable: string;
  readonly mediaType: string;
  readonly make: () => string;
}

/** Serves a file that is made from others while developing, and writes it with the build, under a name that changes with it. */
export function builtFile({ name, variable, mediaType, make }: BuiltFile): Plugin {
  let source = "";
  let file = "";
  return {
    name,
    config({ build }, { command }) {
      if (command === "build") {
        source = make();
        const hash = createHash("sha256").update(source).digest("hex").slice(0, 8);
        file = `${build?.assetsDir ?? "assets"}/${name.replace(".", `-${hash}.`)}`;
      }
      return { define: { [`import.meta.env.${variable}`]: JSON.stringify(`/${file || name}`) } };
    },
    configureServer(server) {
      server.middlewares.use(`/${name}`, (_request, response) => {
        response.setHeader("Content-Type", mediaType);
        response.setHeader("Cache-Control", "no-cache");
        response.end(make());
      });
    },
    generateBundle() {
      this.emitFile({ type: "asset", fileName: file, source });
    },
  };
}
