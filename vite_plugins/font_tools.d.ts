declare module "subset-font" {
  export default function subsetFont(
    font: Uint8Array,
    signs: string,
    options: { readonly targetFormat: "truetype" },
  ): Promise<Buffer>;
}

declare module "fontverter" {
  export function convert(font: Uint8Array, format: "truetype" | "woff2"): Promise<Buffer>;
}
