/** What users can like, bookmark or comment on. The kinds are named as the service names them. */
export type ItemKind = "content" | "dic" | "idea" | "doubt" | "book" | "organization" | "pray" | "quranPage";

/** One item of the service. */
export interface ItemRef {
  readonly kind: ItemKind;
  readonly id: number;
}

/** How requests name the item, such as {"idea_id": 12}. */
export const itemIdEntry = ({ kind, id }: ItemRef): Readonly<Record<string, number>> => ({
  [`${kind}_id`]: id,
});
