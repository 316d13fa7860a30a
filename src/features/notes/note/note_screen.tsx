import { useEffect, useEffectEvent, useRef, useState } from "react";
import { describeFault } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { calendarDateEpochMilliseconds, dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { formatLongDateTime } from "../../../dates/format_calendar_date";
import { latinLang } from "../../../l10n/latin_lang";
import { text } from "../../../l10n/texts";
import { isForWantOfRoom } from "../../../platform/database/database";
import { copyText } from "../../../platform/sharing/copy_text";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { LabelButton } from "../../../ui/controls/label_button";
import { Text } from "../../../ui/controls/text";
import { showDateTimePicker } from "../../../ui/dates/show_date_time_picker";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { onActionKey } from "../../../ui/inputs/on_action_key";
import { takeText } from "../../../ui/inputs/take_text";
import { useUnsavedNotice } from "../../../ui/inputs/use_unsaved_notice";
import { useBackGuard, useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { useInView } from "../../../ui/screen/use_in_view";
import { useReturn } from "../../../ui/screen/use_return";
import { RingingNotice } from "../../../ui/settings/ringing_notice";
import { askForPermissions } from "../ask_for_permissions";
import { areNotesRinging } from "../data/switch_notes";
import { describeLastChange } from "../notes_list/note_card";
import { longestNoteText, longestNoteTitle, type Note } from "../records/note";
import { syncNotesAndReminders } from "../sync/start_sync";
import { confirmNoteDeletion } from "./confirm_note_deletion";
import { NoteHolder } from "./note_holder";
import styles from "./note_screen.module.css";

const dateOf = (time: number) => dateTimeToDefaultCalendar(new Date(time));

/** Writes a new note, or shows and changes the one that it gets. */
export function NoteScreen({ args: note }: { args?: Note }) {
  const holder = useHolder(() => new NoteHolder(note));
  const { title, description } = useHolderState(holder);
  const save = useSaving(holder, note !== undefined);
  const body = useRef<HTMLTextAreaElement>(null);
  const [openedAt] = useState(Date.now);
  return (
    <Screen
      title={text(note ? "edit_note" : "create_note")}
      footer={
        <div className={styles.footer}>
          <GradientButton label={text("save")} onPress={save} />
        </div>
      }
    >
      <div className={styles.page}>
        <div className={styles.title}>
          <input
            aria-label={text("note_title")}
            placeholder={text("note_title")}
            value={title}
            lang={latinLang(title)}
            enterKeyHint="next"
            onKeyDown={onActionKey(() => body.current!.focus())}
            onChange={takeText(title, { maxLength: longestNoteTitle }, (title) => holder.change({ title }))}
          />
          <LabelButton
            label={text("reminder")}
            icon="time_note"
            iconSize={18}
            onPress={() => chooseTime(holder)}
          />
        </div>
        <ReminderLine holder={holder} />
        <div className={styles.line}>
          <span className={styles.fact}>
            <Icon name="document_3" size={18} />
            <Text size={11} color="muted">
              {note ? describeLastChange(note) : formatLongDateTime(dateOf(openedAt))}
            </Text>
          </span>
          {note && description && (
            <Text size={11} color="muted">
              {text("count_of_words", "")}
              {description.length}
            </Text>
          )}
        </div>
        <textarea
          ref={body}
          className={styles.text}
          aria-label={text("create_new_note")}
          placeholder={text("create_new_note")}
          value={description}
          lang={latinLang(description)}
          onChange={takeText(description, { maxLength: longestNoteText }, (description) =>
            holder.change({ description }),
          )}
        />
        {note && (
          <Actions note={{ id: note.id, title }} written={description} onEdit={() => body.current!.focus()} />
        )}
      </div>
    </Screen>
  );
}

/**
 * Gives what the button does: it saves the note and leaves. Whoever goes back without it is asked, and an app that
 * goes out of sight saves by itself.
 */
function useSaving(holder: NoteHolder, isKnown: boolean): () => Promise<void> {
  const route = useRoute();
  const write = async (isLeaving = false) => {
    try {
      await holder.save();
    } catch (error) {
      handleGlobalException(error);
      showToastMessage(describeFault(error, text("unexpected_error")));
      // He has to leave to make room for it, and finds it here again.
      if (isLeaving && isForWantOfRoom(error)) route.close();
      return;
    }
    showToastMessage(text("note_save"));
    void syncNotesAndReminders();
    if (route.isOnTop) route.close();
  };
  const save = async (isLeaving = false) => {
    if (isKnown && !holder.isUnsaved) route.close();
    else if (holder.missing) showToastMessage(holder.missing);
    else if (holder.state.reminderTime === null || (await askForPermissions())) await write(isLeaving);
  };

  useBackGuard(holder.isUnsaved, () =>
    showAppDialog((dialog) => (
      <ConfirmDialog
        icon="time_note"
        title={text("save_note")}
        confirmLabel={text("yes")}
        cancelLabel={text("no")}
        onCancel={() => {
          holder.discard();
          route.close();
        }}
        onConfirm={() => {
          dialog.close();
          return save(true);
        }}
      >
        {text("save_note_before_exit")}
      </ConfirmDialog>
    )),
  );

  useUnsavedNotice(
    () => holder.isKept,
    isKnown
      ? "تغییرهای این یادداشت هنوز ذخیره نشده و در آن مانده است."
      : "این یادداشت هنوز ذخیره نشده است و در صفحهٔ یادداشت جدید مانده است.",
  );

  // The phone may end an app that is out of sight.
  const leave = useEffectEvent(() => {
    if (holder.isUnsaved && !holder.missing) void write();
    else if (isKnown && !holder.isUnsaved && route.isOnTop) route.close();
  });
  useEffect(() => {
    let isPageLeft = false;
    const look = ({ type }: Event) => {
      if (type !== "visibilitychange") isPageLeft = type === "pagehide";
      // With its page, the database ends too: the next start saves the note, or else it still stands here.
      else if (document.hidden && !isPageLeft) leave();
    };
    const end = new AbortController();
    const options = { signal: end.signal };
    document.addEventListener("visibilitychange", look, options);
    window.addEventListener("pagehide", look, options);
    window.addEventListener("pageshow", look, options);
    return () => end.abort();
  }, []);
  useInView(() => holder.readAgain());
  useReturn(async () => {
    await holder.readAgain();
    // What could not be saved then.
    if (holder.isUnsaved && holder.missing) showToastMessage(holder.missing);
  });
  return save;
}

async function chooseTime(holder: NoteHolder): Promise<void> {
  const { reminderTime } = holder.state;
  const chosen = await showDateTimePicker(
    text("reminder_date_2"),
    reminderTime === null ? undefined : dateOf(reminderTime),
  );
  if (!chosen) return;
  holder.change({ reminderTime: calendarDateEpochMilliseconds(chosen) });
  if (!areNotesRinging()) showToastMessage("اعلان یادداشت‌ها خاموش است و این یادداشت زنگ نمی‌زند.");
}

/** When the note rings, if it does. */
function ReminderLine({ holder }: { holder: NoteHolder }) {
  const { reminderTime } = useHolderState(holder);
  if (reminderTime === null) return null;
  return (
    <>
      <div className={styles.line}>
        <LabelButton
          label={formatLongDateTime(dateOf(reminderTime))}
          icon="timer_3"
          iconSize={18}
          iconColor="var(--accent-teal)"
          onPress={() => chooseTime(holder)}
        />
        <IconButton
          icon="delete"
          size={18}
          label={text("delete")}
          onPress={() => holder.change({ reminderTime: null })}
        />
      </div>
      <div className={styles.line}>
        <RingingNotice />
      </div>
    </>
  );
}

interface ActionsProps {
  note: Pick<Note, "id" | "title">;
  written: string;
  onEdit: () => void;
}

/** What can be done with a note that has been saved before. */
function Actions({ note, written, onEdit }: ActionsProps) {
  const route = useRoute();
  const copy = async () => {
    const isCopied = await copyText(written);
    showToastMessage(text(isCopied ? "note_copied_successfully" : "unexpected_error"));
  };
  return (
    <div className={styles.actions}>
      <LabelButton label={text("edit")} icon="editnote" iconSize={18} onPress={onEdit} />
      <LabelButton label={text("copy_text")} icon="copy" iconSize={18} onPress={copy} />
      <LabelButton
        label={text("deleting")}
        icon="delete"
        iconSize={18}
        onPress={() => confirmNoteDeletion(note, route.close)}
      />
    </div>
  );
}
