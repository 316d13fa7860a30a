import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { listFormDrafts, readFormDraft, storeFormDraft } from "../../../core/session/form_drafts";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { untilOnTop } from "../../../ui/screen/until_on_top";
import { findReminder } from "../data/reminder_store";
import { leftFormsSaved } from "../left_forms";
import type { Reminder } from "../records/reminder";
import { isReminderForm, type ReminderForm } from "./reminder_form";

/**
 * For a user who has chosen a reminder's time and closed the app without saving it: he may believe that it rings. Leads
 * him back to its form, once and over the main page.
 */
export async function offerLeftReminders(): Promise<void> {
  await leftFormsSaved();
  // Who comes back to the open form hears of it when he leaves that.
  if (appNavigator().state.some(({ name }) => name === "ReminderFormScreen")) return;
  for (const form of listFormDrafts().filter(isReminderForm)) {
    await untilOnTop(appNavigator().state[0]!);
    const draft = readFormDraft(form) as Partial<ReminderForm>;
    if (draft.isLeft || draft.reminderTime === undefined) continue;
    const reminder = draft.id === undefined ? undefined : await findReminder(draft.id);
    // Another phone may have deleted it.
    if (reminder?.id !== draft.id) continue;
    await storeFormDraft(form, { ...draft, isLeft: true });
    if (await askToGoOn(draft, reminder)) await pushScreenRoute("ReminderFormScreen", reminder);
  }
}

function askToGoOn({ title }: Partial<ReminderForm>, reminder: Reminder | undefined): Promise<unknown> {
  const name = title?.trim() ? `یادآوری «${title.trim()}»` : "یادآوری شما";
  const message = reminder
    ? `تغییرهای ${name} هنوز ذخیره نشده است.`
    : `${name} هنوز ذخیره نشده است و زنگ نمی‌زند.`;
  return showAppDialog<true>(
    (dialog) => (
      <ConfirmDialog
        icon="clock"
        title={text("reminder")}
        cancelLabel={text("later")}
        onConfirm={() => dialog.close(true)}
      >
        {message} فرم آن باز شود؟
      </ConfirmDialog>
    ),
    { outlivesScreen: true },
  ).closed;
}
