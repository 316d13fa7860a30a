import { MicRecordingControl } from "../../features/media";
import { showToastMessage } from "../../ui/feedback/toast";
import { formatFileSize } from "../../ui/media/file_size";
import type { SampleGroup } from "../sample_group";

export const samples: SampleGroup = {
  MicRecordingControl: () => (
    <MicRecordingControl
      onRecorded={(file) => showToastMessage(`${file.name}: ${formatFileSize(file.size)}`)}
    />
  ),
};
