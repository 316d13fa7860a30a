import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Screen } from "../../../ui/screen/screen";
import styles from "../courses.module.css";

/** What the user agrees to with his registration. */
export const CourseTermsScreen = () => (
  <Screen title={text("course_terms_conditions")} actions={<HomeMenu />}>
    <div className={styles.page}>
      <p className={`${styles.card} ${styles.long}`}>{text("course_participate_rule_text")}</p>
    </div>
  </Screen>
);
