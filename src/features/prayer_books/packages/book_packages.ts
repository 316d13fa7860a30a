import { DatabaseProvider } from "../../../core/database/database_provider";
import { type PrayerBookDatabase, prayerBookDatabases } from "../../../core/database/prayer_book_databases";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { Notifier } from "../../../core/state/notifier";
import { text } from "../../../l10n/texts";
import { keepFiles } from "../../../platform/files/keep_files";
import { type DownloadState, downloadErrorCode, downloadManager } from "../../downloads";
import { type BookPackage, packageDownload, readOfferedPackage } from "./book_package";

const collection = ["praycategories", "prays", "praytexts", "prayerreaders", "readers"];

/** What a package must hold. */
const tables: Readonly<Record<PrayerBookDatabase, readonly string[]>> = {
  nahjolbalagheh: ["nahjolPray", "nahjolText"],
  mafatih: ["mafatihCategory", "season", "mafatihPraying", "mafatihText", "mafatihInstruction"],
  sahifeSajadiye: ["sahifeCategory", "subCategory", "sahifePray", "sahifeText", "nahjolPray", "nahjolText"],
  imamZamanSpecial: collection,
  famousPray: collection,
  activityPray: collection,
};

/** Which books can be read without a network, and how they come onto the phone. */
export class BookPackages {
  readonly #installed = new Map<PrayerBookDatabase, Notifier<boolean>>();
  readonly #states = new Map<string, Notifier<DownloadState>>();
  readonly #running = new Map<string, Promise<void>>();

  /** Whether the book is on the phone, for all who show it. It counts as there until that is known. */
  isInstalled(book: PrayerBookDatabase): Notifier<boolean> {
    let flag = this.#installed.get(book);
    if (!flag) {
      flag = new Notifier(true);
      this.#installed.set(book, flag);
      void this.refresh(book);
    }
    return flag;
  }

  /** Looks again: another window may have installed it. */
  async refresh(book: PrayerBookDatabase): Promise<void> {
    this.isInstalled(book).value = (await this.#findInstalledVersion(book)) !== undefined;
  }

  /** How far a package is: "complete" only once the book can be read from it. */
  stateOf({ link }: BookPackage): Notifier<DownloadState> {
    let state = this.#states.get(link);
    if (!state) {
      state = new Notifier({ status: "idle", progress: 0 });
      this.#states.set(link, state);
    }
    return state;
  }

  /** A package that the phone hasn't got yet, or why there is none. */
  async findNewPackage(book: PrayerBookDatabase): Promise<BookPackage | string> {
    const offered = await readOfferedPackage(book);
    if (typeof offered === "string") return offered;
    const installed = await this.#findInstalledVersion(book);
    return installed !== undefined && installed >= offered.version
      ? text("last_version_downloaded")
      : offered;
  }

  /**
   * Brings a book that is on the phone up to date, unseen. When that fails, the book stays as it is, and the package
   * isn't fetched again before the next start.
   */
  async update(book: PrayerBookDatabase): Promise<void> {
    if ((await this.#findInstalledVersion(book)) === undefined) return;
    const found = await this.findNewPackage(book);
    if (typeof found !== "string" && this.stateOf(found).value.status !== "failed") await this.install(found);
  }

  /** Downloads a package and puts it in the place of the older one. It never fails: `stateOf` tells the end. */
  install(offered: BookPackage): Promise<void> {
    const { link } = offered;
    const running =
      this.#running.get(link) ?? this.#install(offered).finally(() => this.#running.delete(link));
    this.#running.set(link, running);
    return running;
  }

  async #install(offered: BookPackage): Promise<void> {
    const { book, version, link } = offered;
    const state = this.stateOf(offered);
    const download = downloadManager().stateOf(link);
    const unsubscribe = download.subscribe(() => {
      if (download.value.status !== "complete") state.value = download.value;
    });
    try {
      keepFiles().catch(handleGlobalException);
      const end = await downloadManager().startDownloadTask(packageDownload(offered));
      if (end.status !== "complete") {
        state.value = end;
        return;
      }
      state.value = { status: "running", progress: 1 };
      try {
        const content = await downloadManager().findDownloadedFile(link);
        await serviceRegistry
          .get(DatabaseProvider)
          .installPrebuiltDatabase(prayerBookDatabases[book], version, content!, tables[book]);
      } finally {
        await downloadManager().deleteDownloadsOfLink(link).catch(handleGlobalException);
      }
      await this.refresh(book);
      state.value = end;
    } catch (error) {
      handleGlobalException(error);
      state.value = { status: "failed", progress: 0, errorCode: downloadErrorCode(error) };
    } finally {
      unsubscribe();
    }
  }

  async #findInstalledVersion(book: PrayerBookDatabase): Promise<number | undefined> {
    return serviceRegistry.get(DatabaseProvider).findInstalledVersion(prayerBookDatabases[book]);
  }
}

export function bookPackages(): BookPackages {
  serviceRegistry.registerLazyIfAbsent(BookPackages, () => new BookPackages());
  return serviceRegistry.get(BookPackages);
}
