import { useEffect, useRef } from "react";
import { createRequestFailureFromException } from "../../../core/api/api_error";
import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { reportCaughtError } from "../../../core/logging/error_reporting";
import { appNavigator } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { showLoadingDialog } from "../../../ui/feedback/loading_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import { bookPackages } from "./book_packages";
import { showOfflinePackageSheet } from "./offline_package_sheet";
import { showPackageHintOnce } from "./show_package_hint_once";

interface OfflinePackageInstallButtonProps {
  book: PrayerBookDatabase;
  /** The book can be read from now on, also where it could not be loaded before. */
  onInstalled?: () => unknown;
}

/**
 * For the top bar of a book's pages: offers the whole book for reading without a network, as long as it isn't on the
 * phone. One that is there is brought up to date when a page opens.
 */
export function OfflinePackageInstallButton({ book, onInstalled }: OfflinePackageInstallButtonProps) {
  const isInstalled = useHolderState(bookPackages().isInstalled(book));
  const latest = useRef({ wasMissing: false, onInstalled });
  latest.current.onInstalled = onInstalled;
  const screen = useRoute();
  useEffect(() => void bookPackages().update(book).catch(reportCaughtError), [book]);
  useEffect(() => {
    const { wasMissing, onInstalled } = latest.current;
    latest.current.wasMissing = !isInstalled;
    if (isInstalled && wasMissing) onInstalled?.();
    // The user may have gone on meanwhile.
    if (!isInstalled && appNavigator().topScreen === screen) showPackageHintOnce(book);
  }, [isInstalled, book, screen]);
  if (isInstalled) return null;
  return (
    <IconButton
      icon="download_pray_fa"
      label={text("install_offline")}
      size={28}
      onPress={() => offerPackage(book)}
    />
  );
}

async function offerPackage(book: PrayerBookDatabase): Promise<void> {
  const loading = showLoadingDialog();
  let isAwaited = true;
  void loading.closed.then(() => {
    isAwaited = false;
  });
  const found = await bookPackages()
    .findNewPackage(book)
    .catch((error) => createRequestFailureFromException(error).message);
  // The user has gone back meanwhile.
  if (!isAwaited) return;
  loading.close();
  if (typeof found === "string") showToastMessage(found);
  else showOfflinePackageSheet(found);
}
