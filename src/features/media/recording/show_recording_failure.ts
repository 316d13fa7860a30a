import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { text } from "../../../l10n/texts";
import { isMicrophoneBlocked } from "../../../platform/microphone/record_microphone";
import { showToastMessage } from "../../../ui/feedback/toast";

/** Says why nothing records, unless the user has only just refused the microphone. */
export async function showRecordingFailure(error: unknown): Promise<void> {
  if (!(error instanceof DOMException && error.name === "NotAllowedError")) {
    handleGlobalException(error);
    showToastMessage(text("error_occurred"));
  } else if (await isMicrophoneBlocked()) {
    showToastMessage(text("please_enable_microphone_and_storage_access_from_settings"));
  }
}
