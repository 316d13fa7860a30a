import type { Account } from "./accounts";

type Flags = Readonly<Record<string, unknown>>;

/** The phones: which kinds of data each has to fetch anew, and who was last signed in on it. */
export class Devices {
  readonly #devices = new Map<unknown, { owner?: string; flags: Flags }>();

  record(id: unknown, owner: Account | undefined): Flags {
    const flags = this.#devices.get(id)?.flags ?? {};
    this.#devices.set(id, { owner: owner?.key, flags });
    return flags;
  }

  /** A phone tells what it has fetched. */
  report(id: unknown, kinds: Flags): void {
    const device = this.#devices.get(id);
    this.#devices.set(id, { ...device, flags: { ...device?.flags, ...kinds } });
  }

  /** There is something new of this kind for all phones of a user. */
  flag(owner: Account, kind: string): void {
    for (const [id, device] of this.#devices)
      if (device.owner === owner.key) this.report(id, { [kind]: true });
  }
}
