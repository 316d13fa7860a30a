import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Spinner } from "../../../ui/controls/spinner";
import type { Download } from "../../downloads";
import { openDownloadedFile } from "../opening/open_downloaded_file";
import styles from "./bubble_button.module.css";
import type { MessageFileKind } from "./message_file_kind";

interface BubbleButtonProps {
  kind: MessageFileKind;
  file: { readonly link: string; readonly label?: string };
  download: Download;
}

/** Downloads a message's file, ends that, tries again or opens the file, with a ring that shows how far it is. */
export function BubbleButton({ kind, file, download }: BubbleButtonProps) {
  const { icon, label, onPress } = nextStep(download, kind, file);
  return (
    <div className={styles.place}>
      <Pressable
        className={styles.button}
        radius={35}
        background={kind.color}
        splash="#ffffff3d"
        aria-label={label}
        onPress={onPress}
      >
        <Icon name={icon} size={icon === "download_2" ? 30 : 20} color="white" />
      </Pressable>
      {download.status === "running" && (
        <div className={styles.ring}>
          <Spinner size={50} color={kind.color} share={download.progress} turn={2} />
        </div>
      )}
    </div>
  );
}

interface Step {
  readonly icon: IconName;
  readonly label: string;
  readonly onPress: () => unknown;
}

function nextStep(download: Download, kind: MessageFileKind, file: BubbleButtonProps["file"]): Step {
  // The download goes on long after the tap.
  const start = () => void download.start();
  switch (download.status) {
    case "complete":
      return {
        icon: kind.icon,
        label: text("open"),
        onPress: () => openDownloadedFile(file),
      };
    case "initialing":
    case "running":
      return { icon: "cross", label: text("cancel"), onPress: download.cancel };
    case "failed":
      return { icon: "refresh", label: text("try_again"), onPress: start };
    default:
      return { icon: "download_2", label: text("download"), onPress: start };
  }
}
