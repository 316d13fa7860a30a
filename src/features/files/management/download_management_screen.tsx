import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { toastFailure } from "../../../ui/feedback/show_request_failure";
import { ListPage } from "../../../ui/lists/list_page";
import { PagedItems } from "../../../ui/lists/paged_items";
import { PagedList } from "../../../ui/lists/paged_list";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { type DownloadRecord, downloadManager } from "../../downloads";
import { DownloadedFileCard } from "./downloaded_file_card";

/** All files that the user has downloaded, to open and to delete. */
export function DownloadManagementScreen() {
  const pages = useHolder(
    () =>
      new PagedItems<DownloadRecord, number | undefined>(
        (before) => downloadManager().listDownloadRecords(before),
        undefined,
        ({ id }) => id,
      ),
  );
  const askToDelete = ({ id, label }: DownloadRecord) =>
    showDeleteDialog({
      title: text("delete_file"),
      message: text("confirm_delete_file", label ?? ""),
      onConfirm: async (dialog) => {
        try {
          await downloadManager().deleteDownload(id);
          pages.change((downloads) => downloads.filter((other) => other.id !== id));
          dialog.close();
        } catch (error) {
          toastFailure(error);
        }
      },
    });
  return (
    <Screen>
      <ListPage
        head={
          <Banner
            colors={["#1dade1", "#1bbbc9"]}
            tint="#02d2d2"
            icon="checked_list"
            title={text("download_management")}
          />
        }
      >
        <PagedList
          pages={pages}
          label={text("download_management")}
          renderItem={(download) => (
            <DownloadedFileCard download={download} onDelete={() => askToDelete(download)} />
          )}
          placeholder={null}
          empty={<EmptyView message={text("download_list_empty")} />}
          rowHeight={120}
          gap={10}
          inset={22}
        />
      </ListPage>
    </Screen>
  );
}
