import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { LevelDisc } from "../level";
import type { CourseSummary } from "../records/course";
import styles from "./course_card.module.css";

export const CourseCard = ({ course: { id, name, subtitle, level } }: { course: CourseSummary }) => (
  <TapCard label={name} onPress={() => pushScreenRoute("CourseDetailsScreen", { id })}>
    <div className={styles.card}>
      <div className={styles.texts}>
        <Text as="h2" size={14} weight={700} color="title" lines={2}>
          {name}
        </Text>
        {subtitle && (
          <Text color="secondary" lines={2}>
            {subtitle}
          </Text>
        )}
        <span className={styles.more}>
          {text("more_info")}
          <Icon name="arrow_left" size={12} />
        </span>
      </div>
      <LevelDisc level={level} />
    </div>
  </TapCard>
);
