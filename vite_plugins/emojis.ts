import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { builtFile } from "./built_file.ts";

interface Emoji {
  readonly emoji: string;
  readonly annotation: string;
  readonly tags?: readonly string[];
}

/** By emoji: what a screen reader says, and the words that it is found by. */
type Names = Readonly<
  Record<string, { readonly tts?: readonly string[]; readonly default?: readonly string[] }>
>;

const { resolve } = createRequire(import.meta.url);
const readJson = (file: string) => JSON.parse(readFileSync(resolve(file), "utf8"));

const countries = new Intl.DisplayNames("fa", { type: "region" });

/** The country whose two letters make up a flag. */
function countryOf(emoji: string): string | undefined {
  if (!/^\p{Regional_Indicator}{2}$/u.test(emoji)) return undefined;
  const letterA = 0x1f1e6;
  const letters = Array.from(emoji, (sign) => String.fromCharCode(65 + sign.codePointAt(0)! - letterA));
  return countries.of(letters.join(""));
}

/** All emojis with their Persian names, for the emoji panel. */
function nameEmojis(): string {
  const names: Names = readJson("cldr-annotations-full/annotations/fa/annotations.json").annotations
    .annotations;
  const emojis: Emoji[] = readJson("emoji-picker-element-data/en/cldr-native/data.json");
  const named = emojis.map((one) => {
    const plain = one.emoji.replaceAll("\uFE0F", "");
    const country = countryOf(one.emoji);
    // What has no name of its own is put together from others, such as a man and red hair.
    const parts = plain.split("\u200D").flatMap((part) => names[part]?.tts ?? []);
    const annotation = names[plain]?.tts?.[0] ?? country ?? (parts.join("، ") || one.annotation);
    return { ...one, annotation, tags: names[plain]?.default ?? (country ? ["پرچم", country] : parts) };
  });
  return JSON.stringify(named);
}

export const emojis = () =>
  builtFile({ name: "emojis.json", variable: "EMOJIS_URL", mediaType: "application/json", make: nameEmojis });
