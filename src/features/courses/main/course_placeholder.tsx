import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import styles from "../courses.module.css";

/** Stands in the place of a course's sessions. */
export const CoursePlaceholder = () => (
  <div className={styles.page}>
    <Placeholder shape="countRow" />
    <Repeat count={8} gap={10}>
      <Placeholder shape="textCard" />
    </Repeat>
  </div>
);
