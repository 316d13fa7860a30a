import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import type { ReminderPeriod, TimedReminder } from "../data/reminder_periods";
import { colorOfReminder } from "../records/reminder";
import { categoryLabel } from "../records/reminder_choices";
import { confirmReminderDeletion } from "../reminder/confirm_reminder_deletion";
import { describeTime } from "./describe_time";
import styles from "./reminder_card.module.css";

export const ReminderCard = ({
  reminder,
  period = "all",
}: {
  reminder: TimedReminder;
  period?: ReminderPeriod;
}) => (
  <TapCard
    label={reminder.title}
    radius={15}
    padding="16px 18px 8px"
    onPress={() => pushScreenRoute("ReminderDetailsScreen", { id: reminder.id })}
  >
    <div className={styles.line}>
      <Text size={14} weight={700} color="title" lines={2}>
        {reminder.title}
      </Text>
      <span className={styles.mark} style={{ background: colorOfReminder(reminder) }} />
    </div>
    <div className={styles.category}>
      <Icon name="folder" size={16} />
      <Text size={11} color="muted">
        {categoryLabel(reminder.categoryId)}
      </Text>
    </div>
    <div className={styles.end}>
      <Text size={11} color="body">
        {describeTime(reminder, period)}
      </Text>
      {reminder.rule && (
        <>
          <span className={styles.repeats}>
            <Icon name="timer_3" size={14} color="var(--periwinkle)" />
            {text("repetitive")}
          </span>
          <LabelButton
            label={text("delete")}
            icon="delete_2"
            iconSize={15}
            onPress={() => confirmReminderDeletion(reminder)}
          />
        </>
      )}
    </div>
  </TapCard>
);
