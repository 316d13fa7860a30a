import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import { text } from "../../../l10n/texts";
import { saveReminder } from "../data/reminder_store";
import type { Reminder, ReminderEntries } from "../records/reminder";
import { moveRepeatRule } from "../records/repeat_rule";
import { newReminder, type ReminderForm, readReminderForm, reminderFormOf } from "./reminder_form";

const isSame = (one: ReminderEntries, other: ReminderEntries) =>
  JSON.stringify(one) === JSON.stringify(other);

/** A new reminder, or one that is changed. `mayRing` asks for what the phone needs; without it nothing is saved. */
export class ReminderFormHolder extends DraftedFormHolder<ReminderForm, true | undefined> {
  readonly #mayRing: () => Promise<boolean>;
  #saved: ReminderForm | undefined;

  constructor(reminder: Reminder | undefined, mayRing: () => Promise<boolean>) {
    super(reminderFormOf(reminder), { ...newReminder, ...reminder });
    this.#mayRing = mayRing;
  }

  /** What is written while a reminder is being saved belongs to the next one. */
  override change(entries: Partial<ReminderForm>): void {
    const isSaving = this.state.submission.status === "loading";
    super.change(isSaving ? { createdAt: undefined, ...entries } : entries);
  }

  setTime(reminderTime: number): void {
    const { reminderTime: former, rule } = this.state.form;
    const moved = rule && former !== undefined ? moveRepeatRule(rule, former, reminderTime) : rule;
    this.change({ reminderTime, rule: moved });
  }

  /** Whether leaving now leaves something that has not been saved. */
  get isUnsaved(): boolean {
    const { form, submission } = this.state;
    const isTaken = submission.status === "loading" || form === this.#saved;
    return !isTaken && !isSame(readReminderForm(form), readReminderForm(this.untouched));
  }

  protected override findErrors({ title, reminderTime }: ReminderForm) {
    const timeError =
      reminderTime === undefined
        ? text("reminder_date_required")
        : reminderTime < Date.now()
          ? text("reminder_date_invalid")
          : undefined;
    return {
      title: title.trim() ? undefined : text("reminder_title_required"),
      reminderTime: timeError,
    };
  }

  /** From then on the next start saves what this one can't end. */
  protected override async deliver(form: ReminderForm): Promise<true | undefined> {
    if (!(await this.#mayRing())) return undefined;
    this.change({ createdAt: form.createdAt ?? Date.now() });
    return super.deliver(this.state.form);
  }

  protected override async send(form: ReminderForm): Promise<true | undefined> {
    await saveReminder(readReminderForm(form), form.id, form.createdAt);
    this.#saved = form;
    return true;
  }

  /** Whoever leaves a reminder that he was changing leaves it as it was. */
  override close(): void {
    const { form, submission } = this.state;
    if (form.id !== undefined && submission.status !== "loading") this.reset();
    super.close();
  }
}
