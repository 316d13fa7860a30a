import { text } from "../../../l10n/texts";
import { openFile } from "../../../platform/files/open_file";
import { showToastMessage } from "../../../ui/feedback/toast";

/** Shows a downloaded file, or says that it is gone. */
export function openDownloadedFile(file: File | undefined): void {
  if (file) openFile(file);
  else showToastMessage(text("file_not_exist"), 2000);
}
