import { pushScreenRoute } from "../../../core/navigation/navigation";
import { describeMoment } from "../../../core/notifications/own_moment";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { confirmNoteDeletion } from "../note/confirm_note_deletion";
import type { Note } from "../records/note";
import styles from "./note_card.module.css";

export const describeLastChange = ({ updatedAt }: Note): string =>
  text("last_edit_note_at", describeMoment(updatedAt));

export const NoteCard = ({ note }: { note: Note }) => (
  <TapCard
    label={note.title}
    radius={15}
    padding="16px 18px 8px"
    onPress={() => pushScreenRoute("NoteDetailsScreen", note)}
  >
    <div className={styles.line}>
      <Text size={14} weight={700} color="title" lines={2}>
        {note.title}
      </Text>
      <Icon name="document_4" size={20} color="var(--accent-teal)" />
    </div>
    <div className={styles.text}>
      <Text color="body" lines={2}>
        {note.description}
      </Text>
    </div>
    <div className={styles.end}>
      <Text size={11} color="muted">
        {describeLastChange(note)}
      </Text>
      <LabelButton
        label={text("delete")}
        icon="delete_2"
        iconSize={15}
        onPress={() => confirmNoteDeletion(note)}
      />
    </div>
  </TapCard>
);
