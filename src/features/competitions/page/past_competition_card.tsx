import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { CheckBox } from "../../../ui/inputs/check_box";
import type { Selection } from "../../../ui/lists/selection";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { Competition } from "../records/competition";
import { writeMinutes } from "./competition_facts";
import styles from "./past_competition_card.module.css";

interface PastCompetitionCardProps {
  competition: Competition;
  selection: Selection<number>;
}

/** A competition that the user has taken part in. It leads to his report card. */
export function PastCompetitionCard({ competition, selection }: PastCompetitionCardProps) {
  const { id, title, questionCount = "—" } = competition;
  const picked = useHolderState(selection);
  const toggle = () => selection.toggle(id);
  const open = () => pushScreenRoute("CompetitionReportCardScreen", id);
  return (
    <TapCard
      label={title}
      padding="18px"
      onPress={picked ? toggle : open}
      onLongPress={picked ? undefined : toggle}
    >
      <div className={styles.card}>
        <div className={styles.row}>
          <Text as="h2" size={14} weight={700} color="title" lines={4}>
            {title}
          </Text>
          {picked && <CheckBox checked={picked.includes(id)} />}
        </div>
        <div className={styles.row}>
          <div className={styles.facts}>
            <Fact icon="clock">{`${text("competition_time")} ${writeMinutes(competition)}`}</Fact>
            <Fact icon="question">{`${text("number_of_questions")} ${questionCount}`}</Fact>
          </div>
          <span className={styles.report}>
            {text("scorecard")}
            <Icon name="left_arrow_outline" size={14} />
          </span>
        </div>
      </div>
    </TapCard>
  );
}

const Fact = ({ icon, children }: { icon: IconName; children: string }) => (
  <span className={styles.fact}>
    <Icon name={icon} size={14} />
    {children}
  </span>
);
