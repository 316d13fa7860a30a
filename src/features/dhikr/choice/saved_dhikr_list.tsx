import { text } from "../../../l10n/texts";
import { openPrivateFiles } from "../../../platform/files/open_private_files";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Pressable } from "../../../ui/controls/pressable";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ClipPlayer } from "../../media";
import type { SavedDhikr } from "../saved/saved_dhikr_store";
import type { DhikrChoiceHolder } from "./dhikr_choice_holder";
import { EditDhikrTextDialog } from "./edit_dhikr_text_dialog";
import styles from "./saved_dhikr_list.module.css";

/** The user's own dhikr: to be chosen, heard, renamed and deleted. */
export function SavedDhikrList({ holder }: { holder: DhikrChoiceHolder }) {
  const { saved } = useHolderState(holder);
  if (saved.length === 0) return <p className={styles.none}>{text("dont_add_recitation")}</p>;
  return (
    <ul className={styles.list} aria-label={text("select_list")}>
      {saved.map((dhikr) => (
        <SavedDhikrListItem key={dhikr.id} dhikr={dhikr} holder={holder} />
      ))}
    </ul>
  );
}

function SavedDhikrListItem({ dhikr, holder }: { dhikr: SavedDhikr; holder: DhikrChoiceHolder }) {
  const isChosen = useHolderState(holder).chosen.dhikrId === dhikr.id;
  const confirmDeletion = () => {
    const dialog = showAppDialog(() => (
      <ConfirmDialog
        icon="delete"
        scheme="red"
        title={text("delete_dhikr")}
        onConfirm={async () => {
          try {
            await holder.delete(dhikr);
            dialog.close();
          } catch (error) {
            showFailure(error);
          }
        }}
      >
        {text("ensure_dhikr")}
      </ConfirmDialog>
    ));
  };
  return (
    <li className={styles.item} data-chosen={isChosen}>
      <Pressable
        className={styles.choice}
        aria-pressed={isChosen}
        onPress={() => holder.chooseSaved(dhikr.id)}
      >
        {dhikr.filePath && <Icon name="voice" size={16} />}
        <span className={styles.text}>{dhikr.text}</span>
      </Pressable>
      {dhikr.filePath && <RecordingButton path={dhikr.filePath} />}
      <IconButton
        icon="edit"
        size={18}
        label={text("edit_dhikr")}
        onPress={() => void showAppDialog(() => <EditDhikrTextDialog dhikr={dhikr} holder={holder} />)}
      />
      <IconButton icon="delete_2" size={18} label={text("delete_dhikr")} onPress={confirmDeletion} />
    </li>
  );
}

function RecordingButton({ path }: { path: string }) {
  const player = useHolder(() => new ClipPlayer());
  const { playing, clip } = useHolderState(player);
  const toggle = async () => {
    if (playing) return player.pause();
    const recording = clip ?? (await openPrivateFiles().read(path));
    if (recording) await player.play(recording);
    else showToastMessage(text("error_occurred"));
  };
  return (
    <IconButton
      icon={playing ? "pause_circle" : "play_counter"}
      size={20}
      label={playing ? "توقف پخش" : "پخش"}
      onPress={toggle}
    />
  );
}
