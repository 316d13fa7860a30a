import { StateHolder } from "../../core/state/state_holder";

/** What the user has picked in a list to delete it or the like; undefined while the list is only read. */
export class Selection<Key> extends StateHolder<readonly Key[] | undefined> {
  constructor() {
    super(undefined);
  }

  /** Lets the user pick, beginning with these. */
  select(keys: readonly Key[] = []): void {
    this.emit(keys);
  }

  /** Picks an item or puts it back. The last one put back ends the selection. */
  toggle(key: Key): void {
    const picked = this.state ?? [];
    if (!picked.includes(key)) this.emit([...picked, key]);
    else this.emit(picked.length > 1 ? picked.filter((other) => other !== key) : undefined);
  }

  end(): void {
    this.emit(undefined);
  }
}
