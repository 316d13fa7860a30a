import { useState } from "react";
import { todayInCalendarSystem } from "../../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { Slider } from "../../../ui/inputs/slider";
import { useRoute } from "../../../ui/screen/route_context";
import styles from "./programme_screen.module.css";

interface ScoreDialogProps {
  title: string;
  /** His last score; 0 for none. */
  score: number;
  /** Whether the points have been taken. Until then the dialog stays. */
  onSubmit: (points: number) => Promise<boolean>;
}

const middle = 50;

/** Lets the user score his day from 0 to 100. */
export const showScoreDialog = (props: ScoreDialogProps) => showAppDialog(() => <ScoreDialog {...props} />);

function ScoreDialog({ title, score, onSubmit }: ScoreDialogProps) {
  const dialog = useRoute();
  const [points, setPoints] = useState(score || middle);
  const submit = async () => {
    if (await onSubmit(points)) dialog.close();
  };
  const question = text("what_point_would_you_give_yourself");
  return (
    <TitledDialog title={title} actionLabel={text("submit_point")} onAction={submit}>
      <div className={styles.scoring}>
        <div className={styles.date}>
          {formatCalendarDatePattern(todayInCalendarSystem("Shamsi"), "d MMMM yyyy")}
          <Icon name="calendar" size={18} color="var(--selection-blue)" />
        </div>
        <Text size={13} weight={700} color="title">
          {question}
        </Text>
        <Slider
          label={question}
          value={points}
          max={100}
          valueText={String(points)}
          look="colorful"
          onChange={(value) => setPoints(Math.trunc(value))}
        />
        <span className={styles.points}>
          {`${text("point")}  ${points}`}
          <Icon name="chart" size={24} color="var(--selection-blue)" />
        </span>
        <Text size={12} color="body">
          {`${text("you_can_rate_yourself")}\n${text("this_scoring_helps")}.`}
        </Text>
      </div>
    </TitledDialog>
  );
}
