import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { List } from "../../../ui/lists/list";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import type { DownloadRecord } from "../records/download_record";
import { DownloadListHolder } from "./download_list_holder";
import styles from "./download_management_screen.module.css";
import { DownloadedFileCard } from "./downloaded_file_card";

/** All files that the user has downloaded, to open and to delete. */
export function DownloadManagementScreen() {
  const holder = useHolder(() => new DownloadListHolder());
  const askToDelete = (download: DownloadRecord) =>
    showDeleteDialog({
      title: text("delete_file"),
      message: text("confirm_delete_file", download.label ?? ""),
      onConfirm: async (dialog) => {
        try {
          await holder.delete(download);
          dialog.close();
        } catch (error) {
          handleGlobalException(error);
          showToastMessage(text("unknown_error"), 2000);
        }
      },
    });
  return (
    <Screen>
      <div className={styles.page}>
        <div className={styles.banner}>
          <Banner
            colors={["#1dade1", "#1bbbc9"]}
            tint="#02d2d2"
            icon="checked_list"
            title={text("download_management")}
          />
        </div>
        <div className={styles.list}>
          <LoadedView holder={holder} placeholder={null}>
            {(downloads) =>
              downloads.length === 0 ? (
                <EmptyView message={text("download_list_empty")} />
              ) : (
                <List
                  items={downloads}
                  itemKey={({ id }) => id}
                  renderItem={(download) => (
                    <DownloadedFileCard download={download} onDelete={() => askToDelete(download)} />
                  )}
                  label={text("download_management")}
                  rowHeight={120}
                  gap={10}
                  inset={22}
                  footer={<div className={styles.end} />}
                />
              )
            }
          </LoadedView>
        </div>
      </div>
    </Screen>
  );
}
