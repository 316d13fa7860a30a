import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import { text } from "../../../l10n/texts";
import { nextReminderTime } from "../data/next_reminder_time";
import { saveReminder } from "../data/reminder_store";
import type { Reminder } from "../records/reminder";
import { moveRepeatRule } from "../records/repeat_rule";
import { newReminder, type ReminderForm, readReminderForm, reminderFormOf } from "./reminder_form";

/** A new reminder, or one that is changed. `mayRing` asks for what the phone needs; without it nothing is saved. */
export class ReminderFormHolder extends DraftedFormHolder<ReminderForm, true | undefined> {
  readonly #mayRing: () => Promise<boolean>;
  /** What was saved last stands there until the form closes. */
  #saved: ReminderForm | undefined;

  constructor(reminder: Reminder | undefined, mayRing: () => Promise<boolean>) {
    super(reminderFormOf(reminder), { ...newReminder, ...reminder });
    this.#mayRing = mayRing;
  }

  /** What is written while a reminder is being saved belongs to the next one. */
  override change(entries: Partial<ReminderForm>): void {
    const isSaving = this.state.submission.status === "loading";
    super.change({ ...(isSaving && { createdAt: undefined }), ...entries });
  }

  setTime(reminderTime: number): void {
    this.change(this.#moveTo(reminderTime));
  }

  /** Whether it is too late for a moment. A reminder that has begun and still comes again keeps its first day. */
  isTooLate(reminderTime: number): boolean {
    const { form } = this.state;
    const { id } = form;
    if (id === undefined) return reminderTime < Date.now();
    const moved = readReminderForm({ ...form, ...this.#moveTo(reminderTime) });
    return nextReminderTime({ ...moved, id }) === undefined;
  }

  #moveTo(reminderTime: number): Pick<ReminderForm, "reminderTime" | "rule"> {
    const { reminderTime: former, rule } = this.state.form;
    const moved = rule && former !== undefined ? moveRepeatRule(rule, former, reminderTime) : rule;
    return { reminderTime, rule: moved };
  }

  /** A field that was only opened, or a blank in one, is nothing to be saved. */
  get isUnsaved(): boolean {
    const { form, submission } = this.state;
    if (form === this.#saved || submission.status === "loading") return false;
    return JSON.stringify(readReminderForm(form)) !== JSON.stringify(readReminderForm(this.untouched));
  }

  protected override findErrors({ title, reminderTime }: ReminderForm) {
    const timeError =
      reminderTime === undefined
        ? text("reminder_date_required")
        : this.isTooLate(reminderTime)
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
    if (submission.status !== "loading" && form.id !== undefined) this.reset();
    super.close();
  }
}
