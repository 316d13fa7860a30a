/*
 * Keeps the last recording in state, hands it back to the control and shows its name and size in a
 * toast.
 */
import { useState } from "react";
import { MicRecordingControl } from "../../features/media";
import { showToastMessage } from "../../ui/feedback/toast";
import { formatFileSize } from "../../ui/media/file_size";
import type { SampleGroup } from "../sample_group";

export const samples: SampleGroup = {
  MicRecordingControl: () => {
    // Being a hook, this needs the sample to be rendered as a component.
    const [recorded, setRecorded] = useState<File>();
    return (
      <MicRecordingControl
        recorded={recorded}
        onRecorded={(voice) => {
          setRecorded(voice);
          showToastMessage(`${voice.name}: ${formatFileSize(voice.size)}`);
        }}
      />
    );
  },
};
