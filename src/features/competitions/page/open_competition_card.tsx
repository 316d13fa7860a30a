import type { CalendarDate } from "../../../dates/calendar_date";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { relativeTimeText } from "../../../dates/relative_time_text";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Text } from "../../../ui/controls/text";
import type { Competition } from "../records/competition";
import { writeMinutes, writeQuestionCount } from "./competition_facts";
import styles from "./open_competition_card.module.css";
import { showInvitation } from "./show_invitation";

interface OpenCompetitionCardProps {
  competition: Competition;
  onPlay: () => unknown;
}

/** A competition that is not over yet, with what the user can do about it. */
export function OpenCompetitionCard({ competition, onPlay }: OpenCompetitionCardProps) {
  const { title, description, start, end, isDone, isDoing, canJoin, inviteLink, invitePoints } = competition;
  return (
    <section className={styles.card}>
      <div className={styles.row}>
        <div className={styles.texts}>
          <Text as="h2" size={14} weight={600} color="title" lines={4}>
            {title}
          </Text>
          {start && <Moment name={text("start")} date={start} />}
          {end && <Moment name={text("end")} date={end} />}
        </div>
        <Fact name={text("number_of_questions")} value={writeQuestionCount(competition.questionCount)} />
      </div>
      <div className={styles.row}>
        <div className={styles.texts}>
          <Text size={12} color="body" lines={6}>
            {description}
          </Text>
        </div>
        <Fact name={text("competition_time")} value={writeMinutes(competition)} />
      </div>
      <div className={styles.actions}>
        {isDone && <strong className={styles.done}>{text("previous_participation")}</strong>}
        {(canJoin || isDoing) && (
          <LabelButton
            label={text(canJoin ? "start_competition" : "continue_competition")}
            icon="left_arrow_outline"
            iconSize={17}
            iconColor="var(--accent-teal)"
            iconAtEnd
            color="var(--accent-text)"
            onPress={onPlay}
          />
        )}
        {inviteLink && (
          <LabelButton
            label={text("invite_to_competition")}
            icon="share_com"
            iconSize={20}
            onPress={() => void showInvitation(inviteLink, invitePoints)}
          />
        )}
      </div>
    </section>
  );
}

const Moment = ({ name, date }: { name: string; date: CalendarDate }) => (
  <p className={styles.moment}>
    <Icon name="clock" size={15} />
    {`${name}: ${relativeTimeText(date)} ${text("at").toLowerCase()} ${formatCalendarDatePattern(date, "H:mm")}`}
  </p>
);

const Fact = ({ name, value }: { name: string; value: string }) => (
  <div className={styles.fact}>
    <span>{name}</span>
    <strong>{value}</strong>
  </div>
);
