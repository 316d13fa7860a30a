import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../core/registry/service_registry";
import { findDataOwner } from "../../core/session/data_owner";
import { listFormDrafts, readFormDraft, storeFormDraft } from "../../core/session/form_drafts";
import { nextReminderTime } from "./data/next_reminder_time";
import { isNoteForm, type NoteDraft } from "./data/note_drafts";
import { findNote, saveNote } from "./data/note_store";
import { tellIfMissed } from "./data/notifications";
import { saveReminder } from "./data/reminder_store";
import { isRowWritten } from "./data/write_row";
import { isNoteComplete } from "./records/note";
import { isReminderForm, type ReminderForm, readReminderForm } from "./reminder/reminder_form";

/** What the app was about to save when it ended. */
class LeftForms {
  readonly saved = saveLeftForms();
}

/** Saves it, once a start. Never fails. */
export function leftFormsSaved(): Promise<void> {
  serviceRegistry.registerLazyIfAbsent(LeftForms, () => new LeftForms());
  return serviceRegistry.get(LeftForms).saved;
}

/** The draft of what has been saved is still there when the app ended right then, or when the phone is full. */
async function saveLeftForms(): Promise<void> {
  for (const form of listFormDrafts()) {
    const save = isNoteForm(form) ? saveLeftNote : isReminderForm(form) ? saveLeftReminder : undefined;
    await save?.(form).catch(handleGlobalException);
  }
}

/** As the app does when it goes out of sight. One that lacks its title or its text waits in its editor. */
async function saveLeftNote(form: string): Promise<void> {
  const draft = readFormDraft(form) as NoteDraft;
  const { description, reminderTime, saved, createdAt, changedAt, owner } = draft;
  // Earlier versions kept no times.
  if (!changedAt || owner !== findDataOwner() || !isNoteComplete(draft)) return;
  if (!saved && (await isRowWritten("notes", { createdAt }, changedAt))) return forget(form, draft);
  const title = draft.title.trim();
  const row = saved && (await findNote(saved.id));
  // What else has been written into the row since then stays beside it.
  const isOther =
    row?.updatedAt !== saved?.updatedAt && (row?.title !== title || row?.description !== description);
  const entries = { title, description, reminderTime };
  const note = await saveNote(entries, isOther ? undefined : saved?.id, createdAt, changedAt);
  await forget(form, draft);
  if (reminderTime !== row?.reminderTime) await tellIfMissed("note", note);
}

/** Only one that the user has saved: it got its name then. Any other waits in its form. */
async function saveLeftReminder(form: string): Promise<void> {
  const draft = readFormDraft(form) as ReminderForm;
  if (draft.createdAt === undefined || draft.reminderTime === undefined) return;
  if (await isRowWritten("reminders", draft, draft.createdAt)) return forget(form, draft);
  const reminder = await saveReminder(readReminderForm(draft), draft.id, draft.createdAt);
  await forget(form, draft);
  // One that repeats may have begun long before he saved it.
  const reminderTime = nextReminderTime(reminder, draft.createdAt) ?? null;
  await tellIfMissed("reminder", { ...reminder, reminderTime });
}

/** Unless its editor is open already and the user writes on. */
async function forget(form: string, draft: object): Promise<void> {
  if (JSON.stringify(readFormDraft(form)) === JSON.stringify(draft)) await storeFormDraft(form);
}
