import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import { text } from "../../../l10n/texts";
import { saveReminder } from "../data/reminder_store";
import { type Reminder, type ReminderEntries, reminderColors } from "../records/reminder";

/** As on the screen: the time of a new reminder has still to be chosen. */
interface ReminderForm extends Omit<ReminderEntries, "reminderTime"> {
  readonly reminderTime: number | undefined;
}

const newReminder: ReminderForm = {
  title: "",
  description: null,
  location: null,
  link: null,
  reminderTime: undefined,
  color: reminderColors[0].id,
  categoryId: null,
  alerts: [0],
  repeats: false,
};

/** A new reminder, or one that is changed. `mayRing` asks for what the phone needs; without it nothing is saved. */
export class ReminderFormHolder extends DraftedFormHolder<ReminderForm, true | undefined> {
  readonly #id: number | undefined;
  readonly #mayRing: () => Promise<boolean>;

  constructor(reminder: Reminder | undefined, mayRing: () => Promise<boolean>) {
    super(reminder ? undefined : "reminder", reminder ?? newReminder);
    this.#id = reminder?.id;
    this.#mayRing = mayRing;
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

  protected override async send(form: ReminderForm): Promise<true | undefined> {
    if (!(await this.#mayRing())) return undefined;
    const clean = (entry: string | null) => entry?.trim() || null;
    const entries: ReminderEntries = {
      title: form.title.trim(),
      description: clean(form.description),
      location: clean(form.location),
      link: clean(form.link),
      reminderTime: form.reminderTime!,
      color: form.color,
      categoryId: form.categoryId,
      alerts: form.alerts,
      repeats: form.repeats,
      rule: form.repeats ? form.rule : undefined,
    };
    if (!(await saveReminder(entries, this.#id))) throw new Error("The reminder is there no more");
    return true;
  }
}
