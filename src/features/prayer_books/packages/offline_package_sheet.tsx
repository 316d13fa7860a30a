import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useBackGuard, useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import { downloadManager } from "../../downloads";
import { DownloadCard, isUnderWay } from "../../files";
import { bookLooks } from "../records/book_looks";
import type { BookPackage } from "./book_package";
import { bookPackages } from "./book_packages";
import styles from "./offline_package_sheet.module.css";

/** Lets the user put a book onto the phone. Only its buttons close it. */
export const showOfflinePackageSheet = (offered: BookPackage) =>
  showAppDialog(() => <OfflinePackageSheet offered={offered} />, { dismissible: false });

function OfflinePackageSheet({ offered }: { offered: BookPackage }) {
  const sheet = useRoute();
  useBackGuard(true, () => {});
  const state = useHolderState(bookPackages().stateOf(offered));
  const { name, icon, color } = bookLooks[offered.book];
  const cancel = () => downloadManager().cancelDownloadTask(offered.link);
  return (
    <DownloadCard
      title={text("prayer_download_description", text(name))}
      download={{ ...state, start: () => bookPackages().install(offered) }}
      link={offered.link}
      name={text("section_volume")}
      doneLabel={text("done")}
      onDone={() => sheet.close()}
      onClose={() => {
        if (isUnderWay(state)) cancel();
        sheet.close();
      }}
    >
      <div className={styles.tile}>
        <div className={styles.picture}>
          <Icon name={icon} size={45} color={`color-mix(in srgb, ${color} 65%, var(--title-text))`} />
          <span className={styles.badge}>{text("install_offline")}</span>
        </div>
        <Text weight={700} color="title" align="center" lines={4}>
          {text(name)}
        </Text>
      </div>
    </DownloadCard>
  );
}
