import { type ReactNode, useState } from "react";
import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { text } from "../../../l10n/texts";
import { pickFile } from "../../../platform/files/pick_file";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { LabelButton } from "../../../ui/controls/label_button";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { TextField } from "../../../ui/inputs/text_field";
import { formatFileSize } from "../../../ui/media/file_size";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ClipPlayer, MicRecordingControl, readAudioLength } from "../../media";
import { AddDhikrHolder, type DhikrSource } from "./add_dhikr_holder";
import styles from "./add_dhikr_screen.module.css";

const longestText = 1999;

/** Adds a dhikr of the user's own: a text, a recording or a sound file. It closes with its number. */
export function AddDhikrScreen() {
  const route = useRoute<number>();
  const holder = useHolder(() => new AddDhikrHolder());
  const { source, sound, soundError } = useHolderState(holder);
  const [playingTime, setPlayingTime] = useState(0);
  const save = async () => {
    const id = await holder.save();
    if (id === undefined) return;
    await showAppDialog(() => (
      <NoticeDialog icon="counter_success" title={text("dhikr_title")} message={text("dhikr_dialog")} />
    )).closed;
    route.close(id);
  };

  const chooseFile = async () => {
    const file = await pickFile(["audio/*"]);
    if (!file) return showToastMessage(text("no_file_choose"));
    const address = URL.createObjectURL(file);
    const time = await readAudioLength(address).finally(() => URL.revokeObjectURL(address));
    if (time === undefined) return showToastMessage(text("error_occurred"));
    setPlayingTime(time);
    holder.setSound(file, "file");
  };

  return (
    <Screen
      title={text("add_new_dhikr")}
      actions={<HomeMenu />}
      footer={
        <div className={styles.footer}>
          <GradientButton label={text("save_list")} onPress={save} />
        </div>
      }
    >
      <div className={styles.page}>
        <Section holder={holder} source="text" title={text("add_text_dhikr")} icon="edit_3">
          <TitleField holder={holder} label={text("add_dhikr")} />
        </Section>
        <Section holder={holder} source="recording" title={text("add_audio_dhikr")} icon="volume_up">
          <TitleField holder={holder} label={text("dhikr_name")} />
          <MicRecordingControl
            recorded={sound}
            onRecorded={(file) => holder.setSound(file, "recording")}
            onStart={(finish) => holder.followRecording(finish)}
          />
          {soundError && <p className={styles.error}>{soundError}</p>}
        </Section>
        <Section holder={holder} source="file" title={text("add_file_dhikr")} icon="folder">
          <TitleField holder={holder} label={text("dhikr_name")} />
          {sound && source === "file" ? (
            <ChosenFile
              file={sound}
              playingTime={playingTime}
              onRemove={() => holder.setSound(undefined, "file")}
            />
          ) : (
            <LabelButton label={text("file_select")} icon="folder_add" onPress={chooseFile} />
          )}
          {soundError && <p className={styles.error}>{soundError}</p>}
        </Section>
      </div>
    </Screen>
  );
}

interface SectionProps {
  holder: AddDhikrHolder;
  source: DhikrSource;
  title: string;
  icon: IconName;
  children: ReactNode;
}

/** Only the chosen section is there, so that what plays or records in another one ends with it. */
function Section({ holder, source, title, icon, children }: SectionProps) {
  const isChosen = useHolderState(holder).source === source;
  return (
    <section className={styles.section}>
      <button
        type="button"
        className={styles.heading}
        aria-expanded={isChosen}
        onClick={() => holder.choose(source)}
      >
        <Icon name={icon} size={20} color="var(--accent-teal)" />
        {title}
        <Chevron open={isChosen} size={18} />
      </button>
      <Collapse open={isChosen}>{isChosen && <div className={styles.fields}>{children}</div>}</Collapse>
    </section>
  );
}

function TitleField({ holder, label }: { holder: AddDhikrHolder; label: string }) {
  const { title, titleError, isTurnedTo } = useHolderState(holder);
  return (
    <TextField
      label={label}
      value={title}
      onChange={(value) => holder.setTitle(value)}
      maxLength={longestText}
      autoFocus={isTurnedTo}
      error={titleError}
    />
  );
}

interface ChosenFileProps {
  file: File;
  /** Milliseconds. */
  playingTime: number;
  onRemove: () => void;
}

function ChosenFile({ file, playingTime, onRemove }: ChosenFileProps) {
  const player = useHolder(() => new ClipPlayer());
  const { playing } = useHolderState(player);
  return (
    <div className={styles.file}>
      <IconButton
        icon={playing ? "pause_circle" : "play_counter"}
        size={30}
        color="var(--accent-teal)"
        label={playing ? "توقف پخش" : "پخش"}
        onPress={() => (playing ? player.pause() : player.play(file))}
      />
      <div className={styles.about}>
        <p className={styles.name}>{file.name}</p>
        <p className={styles.size}>
          {formatFileSize(file.size)}
          <span>{formatDurationClockText(playingTime, true)}</span>
        </p>
      </div>
      <IconButton icon="close" size={16} color="var(--error-red)" label={text("delete")} onPress={onRemove} />
    </div>
  );
}
