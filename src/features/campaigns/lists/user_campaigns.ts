import { PagedItems } from "../../../ui/lists/paged_items";

/** A list of the user's own, in which each page begins after the last item of the one before. */
export class UserCampaigns<Item extends { readonly id: number }> extends PagedItems<
  Item,
  number | undefined
> {
  /** Of the first page: "all" of a selection are these. */
  readonly #firstIds: Set<number>;

  constructor(read: (lastId: number | undefined, signal: AbortSignal) => Promise<readonly Item[]>) {
    const firstIds = new Set<number>();
    super(
      async (lastId, signal) => {
        const items = await read(lastId, signal);
        if (lastId === undefined) {
          firstIds.clear();
          for (const { id } of items) firstIds.add(id);
        }
        return { items, next: items.at(-1)?.id };
      },
      undefined,
      ({ id }) => id,
    );
    this.#firstIds = firstIds;
  }

  get firstIds(): readonly number[] {
    return this.state.items.map(({ id }) => id).filter((id) => this.#firstIds.has(id));
  }

  remove(ids: readonly number[]): void {
    this.change((items) => items.filter(({ id }) => !ids.includes(id)));
  }
}
