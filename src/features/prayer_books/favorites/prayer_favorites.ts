import { ApiError, isPassingFailure } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { hasAccessToken } from "../../../core/session/session_tokens";
import { StateHolder } from "../../../core/state/state_holder";
import { isInternetDisconnected } from "../../../platform/connectivity/connectivity";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import type { PrayerListItem } from "../records/book_part";
import type { PrayerKind } from "../records/prayer_kind";
import { type FavoriteRow, favoriteRows } from "./favorite_rows";
import { favoritesService } from "./favorites_service";

type Favorites = Readonly<Record<PrayerKind, readonly PrayerListItem[]>>;

/** The service is told of one change after the other, so that the last one holds. */
const takeTurns = (work: () => Promise<void>) => runExclusively("prayer favorites", work);

/** A request that fails is made up for by the next `sync`. */
function ignoreRefusal(error: unknown): void {
  if (!(error instanceof ApiError)) throw error;
}

/** The service refuses to remove what it never had, such as what was marked and removed without a network. */
function ignoreUnknown(error: unknown): void {
  if (!(error instanceof ApiError) || isPassingFailure(error) || !hasAccessToken()) throw error;
}

/**
 * The user's favourite texts of the prayer books, the newest first: one state for every screen that shows a star.
 * They are kept on the phone first; the service follows.
 */
export class PrayerFavorites extends StateHolder<Favorites> {
  constructor() {
    super({ pray: [], mafatih: [], sahifeh: [], nahjol: [], sahifehKamel: [] });
  }

  has(kind: PrayerKind, id: number): boolean {
    return this.state[kind].some((item) => item.id === id);
  }

  /** For each screen that opens with stars: another window or another user may have changed some. */
  async load(): Promise<void> {
    const before = this.state;
    await favoriteRows.claim();
    const rows = (await favoriteRows.list()).filter(({ isRemoved }) => !isRemoved);
    // The user was faster.
    if (this.state !== before) return this.load();
    const itemsOf = (wanted: PrayerKind) =>
      rows.filter(({ kind }) => kind === wanted).map(({ id, title }) => ({ id, title }));
    this.emit({
      pray: itemsOf("pray"),
      mafatih: itemsOf("mafatih"),
      sahifeh: itemsOf("sahifeh"),
      nahjol: itemsOf("nahjol"),
      sahifehKamel: itemsOf("sahifehKamel"),
    });
  }

  /** Shows the change at once, and takes it back if it can't be kept. The service hears of it later. */
  async toggle(kind: PrayerKind, item: PrayerListItem): Promise<void> {
    const isAdded = !this.has(kind, item.id);
    this.#show(kind, item, isAdded);
    try {
      await (isAdded ? favoriteRows.add(kind, item) : favoriteRows.remove(kind, item.id));
    } catch (error) {
      this.#show(kind, item, !isAdded);
      throw error;
    }
    takeTurns(() => this.#tellService(kind, item.id)).catch(handleGlobalException);
  }

  /** Brings the favourites of a kind in step with the service. Fails when it doesn't answer. */
  async sync(kind: PrayerKind): Promise<void> {
    if (!hasAccessToken()) return;
    await takeTurns(async () => {
      await favoriteRows.claim();
      const listed = await favoritesService.list(kind);
      await favoriteRows.takeList(kind, listed);
      const rows = (await favoriteRows.list()).filter((row) => row.kind === kind);
      const isListed = ({ id }: FavoriteRow) => listed.some((item) => item.id === id);
      await Promise.all(rows.map((row) => this.#settle(row, isListed(row)).catch(ignoreRefusal)));
    });
    await this.load();
  }

  async #settle({ kind, id, isRemoved }: FavoriteRow, isListed: boolean): Promise<void> {
    if (isRemoved) {
      await favoritesService.remove(kind, id).catch(ignoreUnknown);
      await favoriteRows.forgetRemoved(kind, id);
    } else if (!isListed) await favoritesService.add(kind, id);
  }

  #show(kind: PrayerKind, item: PrayerListItem, isFavorite: boolean): void {
    const others = this.state[kind].filter(({ id }) => id !== item.id);
    this.emit({ ...this.state, [kind]: isFavorite ? [item, ...others] : others });
  }

  /** What holds for a text by now. Without a network, the next `sync` tells it. */
  async #tellService(kind: PrayerKind, id: number): Promise<void> {
    if (!hasAccessToken() || isInternetDisconnected()) return;
    const row = (await favoriteRows.list()).find((row) => row.kind === kind && row.id === id);
    if (row) await this.#settle(row, false);
  }
}

export function prayerFavorites(): PrayerFavorites {
  serviceRegistry.registerLazyIfAbsent(PrayerFavorites, () => new PrayerFavorites());
  return serviceRegistry.get(PrayerFavorites);
}
