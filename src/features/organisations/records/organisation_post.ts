import { JsonRecord } from "../../../core/api/json_record";
import { type OrganisationSummary, readOrganisationSummary } from "./organisation";

/** The kinds of posts, by the numbers that the service has for them. */
export const postKinds = { sound: 1, text: 2, picture: 3, video: 4 } as const;
export type PostKind = keyof typeof postKinds;

/** What users have made of a post, and the signed-in one. */
export interface PostMarks {
  readonly likes: number;
  readonly comments: number;
  readonly isLiked: boolean;
  readonly isBookmarked: boolean;
}

export interface OrganisationPost extends PostMarks {
  readonly id: number;
  readonly title: string;
  readonly kind: PostKind;
  readonly author: OrganisationSummary;
  /** The address of a picture. */
  readonly cover?: string;
  /** The first of its files, the only one that is shown. */
  readonly file?: PostFile;
}

interface PostFile {
  readonly path?: string;
  readonly thumbnail?: string;
  /** What is written under the file; of a text it is the text itself, in HTML. */
  readonly description?: string;
}

/** Nobody has liked it yet, as far as the list of posts tells. */
const noMarks: PostMarks = { likes: 0, comments: 0, isLiked: false, isBookmarked: false };

export function readOrganisationPost(json: JsonRecord): OrganisationPost | undefined {
  const id = json.integer("id");
  const title = json.text("title");
  const author = readOrganisationSummary(json.record("portal"));
  const kindId = json.record("contentType_id").integer("id");
  if (id === undefined || title === undefined || !author || kindId === undefined) return undefined;
  return {
    ...noMarks,
    id,
    title,
    kind: (Object.keys(postKinds) as PostKind[]).find((kind) => postKinds[kind] === kindId) ?? "video",
    author,
    cover: json.address("coverImage"),
    file: new JsonRecord(json.list("items")?.[0]).records("items", readPostFile)[0],
  };
}

const readPostFile = (json: JsonRecord): PostFile => ({
  path: json.address("path"),
  thumbnail: json.address("thumbnail"),
  description: json.text("description"),
});
