/**
 * Types subset-font imports so that only woff2 output type-checks.
 */
declare module "subset-font" {
  export default function subsetFont(
    font: Uint8Array,
    signs: string,
    options: { readonly targetFormat: "woff2" },
  ): Promise<Uint8Array>;
}
