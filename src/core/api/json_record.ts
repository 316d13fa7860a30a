import { webAddress } from "../links/web_address";

/**
 * A JSON object that came from outside. A member that is missing or of another type reads as nothing, so that
 * one odd value does not take a whole screen with it.
 */
export class JsonRecord {
  /** The JSON value itself, which may be no object at all; then every member is missing. */
  readonly value: unknown;
  /** For whoever needs all of them as they came. */
  readonly members: Readonly<Record<string, unknown>>;

  constructor(value: unknown) {
    this.value = value;
    this.members = isJsonObject(value) ? value : {};
  }

  /** Reads a stored text. One that holds no JSON object gives nothing. */
  static parse(text: string): JsonRecord | undefined {
    try {
      const value: unknown = JSON.parse(text);
      return isJsonObject(value) ? new JsonRecord(value) : undefined;
    } catch {
      return undefined;
    }
  }

  get isObject(): boolean {
    return isJsonObject(this.value);
  }

  has(key: string): boolean {
    return this.#read(key) !== undefined;
  }

  text(key: string): string | undefined {
    const value = this.#read(key);
    return typeof value === "string" ? value : undefined;
  }

  /** A text that holds more than blanks. */
  filledText(key: string): string | undefined {
    const value = this.text(key);
    return value?.trim() ? value : undefined;
  }

  /** The whole address of a picture, a file or a page on the web. */
  address(key: string): string | undefined {
    return webAddress(this.text(key));
  }

  integer(key: string): number | undefined {
    const value = this.#read(key);
    return Number.isSafeInteger(value) ? (value as number) : undefined;
  }

  real(key: string): number | undefined {
    const value = this.#read(key);
    return typeof value === "number" ? value : undefined;
  }

  flag(key: string): boolean | undefined {
    const value = this.#read(key);
    return typeof value === "boolean" ? value : undefined;
  }

  /** An object, or an empty record. */
  record(key: string): JsonRecord {
    return new JsonRecord(this.#read(key));
  }

  list(key: string): readonly unknown[] | undefined {
    const value = this.#read(key);
    return Array.isArray(value) ? value : undefined;
  }

  /** The objects of a list. Those for which `read` gives nothing are skipped. */
  records<T>(key: string, read: (record: JsonRecord) => T | undefined): T[] {
    return (this.list(key) ?? [])
      .filter(isJsonObject)
      .map((item) => read(new JsonRecord(item)))
      .filter((item) => item !== undefined);
  }

  #read(key: string): unknown {
    return Object.hasOwn(this.members, key) ? (this.members[key] ?? undefined) : undefined;
  }
}

const isJsonObject = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === "object" && value !== null && !Array.isArray(value);
