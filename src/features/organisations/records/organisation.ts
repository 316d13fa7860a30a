import type { JsonRecord } from "../../../core/api/json_record";

/** An organisation as lists and posts name it. */
export interface OrganisationSummary {
  readonly id: number;
  readonly name: string;
  /** The address of its picture. */
  readonly image?: string;
  readonly isVerified: boolean;
  readonly bio?: string;
}

export interface OrganisationCategory {
  readonly id: number;
  readonly name: string;
}

/** Where it can be reached, as the service names the fields, in the order in which they are shown. */
const contactFields = [
  "email",
  "publicPhoneNumber",
  "bale",
  "eita",
  "instagram",
  "rubika",
  "soroush",
  "telegram",
  "twitter",
  "whatsapp",
  "youtube",
] as const;
export type ContactField = (typeof contactFields)[number];

export interface Organisation extends OrganisationSummary {
  /** The address of the wide picture above its page. */
  readonly banner?: string;
  readonly description?: string;
  readonly followers: number;
  readonly isFollowed: boolean;
  /** What kind of organisation it is; those of one kind are related. */
  readonly groupId?: number;
  readonly categories: readonly OrganisationCategory[];
  /** Without those that are blank. */
  readonly contact: ReadonlyMap<ContactField, string>;
}

export function readOrganisationSummary(json: JsonRecord): OrganisationSummary | undefined {
  const id = json.integer("id");
  const name = json.text("name");
  if (id === undefined || name === undefined) return undefined;
  return {
    id,
    name,
    image: json.address("image"),
    isVerified: json.flag("verifiedBadge") ?? false,
    bio: json.text("bio"),
  };
}

export function readOrganisation(json: JsonRecord): Organisation | undefined {
  const summary = readOrganisationSummary(json);
  return (
    summary && {
      ...summary,
      banner: json.address("backgroundImage"),
      description: json.text("description")?.trim() || undefined,
      followers: json.integer("followers") ?? 0,
      isFollowed: json.flag("following") ?? false,
      groupId: json.integer("categoryPortal_id"),
      categories: json.records("categories", readOrganisationCategory),
      contact: new Map(
        contactFields.flatMap((field) => {
          const value = json.text(field);
          return value?.trim() ? [[field, value] as const] : [];
        }),
      ),
    }
  );
}

export function readOrganisationCategory(json: JsonRecord): OrganisationCategory | undefined {
  const id = json.integer("id");
  const name = json.text("name");
  return id === undefined || name === undefined ? undefined : { id, name };
}
