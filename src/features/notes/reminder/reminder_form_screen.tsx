import { type ReactNode, useRef, useState } from "react";
import { calendarDateEpochMilliseconds, dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { formatLongDateTime } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Chip } from "../../../ui/controls/chip";
import { Collapse } from "../../../ui/controls/collapse";
import { ColorSwatch } from "../../../ui/controls/color_swatch";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { showDateTimePicker } from "../../../ui/dates/show_date_time_picker";
import { showErrorDialog } from "../../../ui/feedback/error_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { CheckBox } from "../../../ui/inputs/check_box";
import formStyles from "../../../ui/inputs/form_page.module.css";
import { Select } from "../../../ui/inputs/select";
import { showOptionsDialog } from "../../../ui/inputs/show_options_dialog";
import { TextField } from "../../../ui/inputs/text_field";
import { useFields } from "../../../ui/inputs/use_fields";
import { useUnsavedNotice } from "../../../ui/inputs/use_unsaved_notice";
import { nextPaint } from "../../../ui/screen/next_paint";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { RingingNotice } from "../../../ui/settings/ringing_notice";
import { askForPermissions } from "../ask_for_permissions";
import { type Reminder, reminderColors } from "../records/reminder";
import { alertLabel, alertMinutes, reminderCategories } from "../records/reminder_choices";
import { syncNotesAndReminders } from "../sync/start_sync";
import { readReminderForm } from "./reminder_form";
import { ReminderFormHolder } from "./reminder_form_holder";
import styles from "./reminder_form_screen.module.css";
import { repeatText } from "./repeat_text";
import { showRepeatSheet } from "./show_repeat_sheet";

const longestTitle = 255;
const longestDescription = 1000;
const extras = ["description", "location", "link"] as const;

/** Makes a new reminder, or changes the one that it gets. */
export function ReminderFormScreen({ args: reminder }: { args?: Reminder }) {
  const route = useRoute();
  const holder = useHolder(() => new ReminderFormHolder(reminder, askForPermissions));
  const { form } = useHolderState(holder);
  const field = useFields(holder);
  const hasExtras = extras.some((name) => form[name]);
  const [isOpen, setOpen] = useState(hasExtras || form.rule !== undefined);
  const page = useRef<HTMLDivElement>(null);
  useUnsavedNotice(
    () => holder.isUnsaved,
    reminder
      ? "تغییرهای این یادآوری ذخیره نشد."
      : "این یادآوری هنوز ذخیره نشده است و در فرم یادآوری جدید مانده است.",
  );

  const chooseTime = async () => {
    const { reminderTime } = form;
    const chosen = await showDateTimePicker(
      text("select_date_time"),
      reminderTime === undefined ? undefined : dateTimeToDefaultCalendar(new Date(reminderTime)),
      (moment) => holder.isTooLate(calendarDateEpochMilliseconds(moment)),
    );
    if (chosen) holder.setTime(calendarDateEpochMilliseconds(chosen));
  };
  const chooseAlerts = async () => {
    const chosen = await showOptionsDialog({
      title: text("alert_time"),
      icon: "timer_3",
      // At its time it always rings.
      options: alertMinutes.map((value) => ({ value, label: alertLabel(value), disabled: value === 0 })),
      chosen: [0, ...form.alerts.filter((minutes) => minutes !== 0)],
    });
    if (chosen) holder.change({ alerts: [...chosen].sort((one, other) => one - other) });
  };
  const chooseRepetition = async () => {
    const rule = await showRepeatSheet(holder.state.form.rule);
    if (rule) holder.change({ rule });
  };
  const save = async () => {
    const { form } = holder.state;
    const isSaved = await holder.submit();
    if (isSaved) {
      void syncNotesAndReminders();
      route.close();
      const { rule, alerts } = readReminderForm(form);
      if (rule && alerts.some((minutes) => minutes > 0)) {
        showToastMessage("هشدار پیش از زمان یادآوری فقط برای بار اول است.");
      }
    } else if (holder.state.submission.status === "error") showErrorDialog(text("save_error"));
    else page.current?.parentElement?.scrollTo({ top: 0, behavior: "smooth" });
  };

  return (
    <Screen
      title={text(reminder ? "edit_reminder" : "add_reminder")}
      actions={<HomeMenu />}
      footer={
        <div className={styles.footer}>
          <GradientButton
            label={text("cancel")}
            gradient="var(--cancel-gradient)"
            onPress={() => {
              holder.reset();
              route.close();
            }}
          />
          <GradientButton label={text("save1")} onPress={save} />
        </div>
      }
    >
      <div ref={page} className={formStyles.page}>
        <div className={formStyles.card}>
          <TextField {...field("title")} label={text("reminder_title")} maxLength={longestTitle} />
          <Select
            label={text("category")}
            icon="folder"
            options={reminderCategories()}
            value={form.categoryId ?? undefined}
            onChange={(categoryId) => holder.change({ categoryId })}
          />
          <Line icon="calendar" error={field("reminderTime").error} onPress={chooseTime}>
            {form.reminderTime === undefined
              ? text("select_date")
              : formatLongDateTime(dateTimeToDefaultCalendar(new Date(form.reminderTime)))}
          </Line>
          <RingingNotice />
          <Pressable
            className={styles.more}
            radius={15}
            aria-expanded={isOpen}
            onPress={() => setOpen(!isOpen)}
          >
            {text("more_items")}
            <Chevron open={isOpen} size={18} />
          </Pressable>
          <Collapse open={isOpen} duration={350} inCard>
            <div className={styles.section}>
              <Line icon="timer_3" onPress={chooseAlerts}>
                {form.alerts.length > 0 ? form.alerts.map(alertLabel).join("، ") : text("set_alarm")}
              </Line>
              <CheckBox
                checked={form.repeats}
                label={text("repeat_2")}
                status={{}}
                onChange={(repeats) => {
                  holder.change({ repeats, rule: undefined });
                  if (repeats) void chooseRepetition();
                }}
              >
                {text("repeat_2")}
              </CheckBox>
              <Line icon="refresh" disabled={!form.repeats} onPress={chooseRepetition}>
                {repeatText(form.rule)}
              </Line>
              <div className={styles.colors}>
                <Text color="title">{text("color_scheme")}</Text>
                {reminderColors.map(({ id, color }, place) => (
                  <ColorSwatch
                    key={id}
                    color={color}
                    label={`${text("color_scheme")} ${place + 1}`}
                    selected={id === form.color}
                    onPress={() => holder.change({ color: id })}
                  />
                ))}
              </div>
              <Extras holder={holder} />
            </div>
          </Collapse>
        </div>
      </div>
    </Screen>
  );
}

interface LineProps {
  icon: IconName;
  error?: string;
  disabled?: boolean;
  onPress: () => unknown;
  children: ReactNode;
}

/** An entry that is chosen elsewhere. */
const Line = ({ icon, error, disabled, onPress, children }: LineProps) => (
  <div>
    <Pressable
      className={styles.line}
      radius={20}
      background="var(--field-fill)"
      disabled={disabled}
      onPress={onPress}
    >
      <span>{children}</span>
      <Icon name={icon} size={22} color="var(--accent-teal)" />
    </Pressable>
    {error && (
      <Text size={11} color="var(--error-text)">
        {error}
      </Text>
    )}
  </div>
);

/** What few reminders need: each field is there once it is asked for, and empty when it goes. */
function Extras({ holder }: { holder: ReminderFormHolder }) {
  const { form } = useHolderState(holder);
  const fields = useRef(new Map<string, HTMLElement | null>());
  const toggle = async (name: (typeof extras)[number]) => {
    const isWanted = form[name] === null;
    holder.change({ [name]: isWanted ? "" : null });
    if (!isWanted) return;
    await nextPaint();
    fields.current.get(name)?.scrollIntoView({ block: "center", behavior: "smooth" });
  };
  const labels = {
    description: text("description"),
    location: text("location_2"),
    link: text("link"),
  };
  return (
    <>
      <div className={styles.chips}>
        {extras.map((name) => (
          <Chip key={name} selected={form[name] !== null} onPress={() => toggle(name)}>
            {labels[name]}
          </Chip>
        ))}
      </div>
      {extras.map(
        (name) =>
          form[name] !== null && (
            <div key={name} ref={(field) => void fields.current.set(name, field)}>
              <TextField
                label={name === "location" ? text("reminder_location") : labels[name]}
                value={form[name]}
                onChange={(value) => holder.change({ [name]: value })}
                lines={name === "description" ? 4 : 1}
                maxLength={name === "description" ? longestDescription : undefined}
                leftToRight={name === "link"}
              />
            </div>
          ),
      )}
    </>
  );
}
