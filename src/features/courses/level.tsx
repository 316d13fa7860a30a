import { text } from "../../l10n/texts";
import { Icon } from "../../ui/controls/icon";
import styles from "./level.module.css";
import type { CourseLevel } from "./records/course";

export const LevelDisc = ({ level }: { level: CourseLevel }) => (
  <span className={styles.disc} data-level={level}>
    <Icon name={level === "basic" ? "online_learning" : "learning"} size={28} />
  </span>
);

export const LevelBadge = ({ level }: { level: CourseLevel }) => (
  <span className={styles.badge} data-level={level}>
    {text(level === "basic" ? "beginner_level" : "advanced_level")}
  </span>
);
