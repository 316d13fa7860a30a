import { text } from "../../../l10n/texts";
import { Heading } from "../../../ui/controls/heading";
import styles from "../courses.module.css";
import { type CourseMode, courseModeLabel } from "../records/course";
import ownStyles from "./course_benefits.module.css";

/** What speaks for a course that needs nobody to come. */
export const CourseBenefits = ({ mode }: { mode: Exclude<CourseMode, "inPerson"> }) => (
  <section className={ownStyles.benefits} data-mode={mode}>
    <Heading icon="error">{text("course_benefits", courseModeLabel(mode))}</Heading>
    <p className={styles.long}>{text(`${mode}_course_benefit`)}</p>
  </section>
);
