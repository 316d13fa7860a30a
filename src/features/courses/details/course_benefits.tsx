import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import styles from "../courses.module.css";
import { type CourseMode, courseModeLabel } from "../records/course";
import ownStyles from "./course_benefits.module.css";

/** What speaks for a course that needs nobody to come. */
export const CourseBenefits = ({ mode }: { mode: Exclude<CourseMode, "inPerson"> }) => (
  <section className={ownStyles.benefits} data-mode={mode}>
    <h2 className={styles.heading}>
      <Icon name="error" size={16} color="var(--accent-teal)" />
      {text("course_benefits", courseModeLabel(mode))}
    </h2>
    <p className={styles.long}>{text(`${mode}_course_benefit`)}</p>
  </section>
);
