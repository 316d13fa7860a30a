import { useEffect, useRef } from "react";
import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { appNavigator } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { toastFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import { useReturn } from "../../../ui/screen/use_return";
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
  useReturn(() => void bookPackages().refresh(book));
  useEffect(() => void bookPackages().update(book).catch(handleGlobalException), [book]);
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
  const found = await sendCovered(() => bookPackages().findNewPackage(book), {
    onFailure: toastFailure,
    allowBack: true,
  });
  if (typeof found?.answer === "string") showToastMessage(found.answer);
  else if (found) showOfflinePackageSheet(found.answer);
}
