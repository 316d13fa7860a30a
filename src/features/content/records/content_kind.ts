import type { JsonRecord } from "../../../core/api/json_record";
import type { IconName } from "../../../ui/controls/icon";

/** What a content is made of. */
export interface ContentKind {
  /** As the service counts the kinds. */
  readonly id: number;
  /** The key of its name. */
  readonly name: "dictionary" | "video" | "audio" | "photo" | "text" | "files";
  readonly icon: IconName;
  readonly color: string;
}

const text: ContentKind = { id: 5, name: "text", icon: "document_6", color: "#819bfc" };

/** The kinds that contents are sorted by, in the order in which they are shown. */
export const contentKinds: readonly ContentKind[] = [
  { id: 2, name: "video", icon: "video", color: "#964bfe" },
  { id: 3, name: "audio", icon: "sound", color: "#ec972c" },
  { id: 4, name: "photo", icon: "image", color: "#25dbbd" },
  text,
  { id: 6, name: "files", icon: "folder", color: "#afafaf" },
];

const dictionary: ContentKind = { ...text, id: 1, name: "dictionary" };

/** A number that is not known stands for a text. */
const contentKindOf = (id: number): ContentKind =>
  [dictionary, ...contentKinds].find((kind) => kind.id === id) ?? text;

/** The kind that the service names in a content's record. */
export function readContentKind(json: JsonRecord): ContentKind | undefined {
  const id = json.record("contentType_id").integer("id");
  return id === undefined ? undefined : contentKindOf(id);
}
