import { currentLanguage } from "./language";
import { text } from "./texts";

/**
 * A text field of a record in the language in use: "name" is the Persian one, "enName" the English one.
 * Where only the Persian text exists, another language shows that there is no translation.
 */
export function localizedMapValue(
  record: Readonly<Record<string, unknown>>,
  key: string,
): string | undefined {
  const persian = textOf(record, key);
  const { code } = currentLanguage();
  if (code === "fa") return persian;
  const own = textOf(record, `${code}${key.charAt(0).toUpperCase()}${key.slice(1)}`);
  return own ?? (persian === undefined ? undefined : text("no_translate"));
}

function textOf(record: Readonly<Record<string, unknown>>, key: string): string | undefined {
  const value = record[key] ?? undefined;
  if (value !== undefined && typeof value !== "string") throw new TypeError(`The field ${key} holds no text`);
  return value;
}
