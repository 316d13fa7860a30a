import { Skeleton } from "../lists/skeleton";
import styles from "./question_skeleton.module.css";

/** Stands in the place of a question and of the bar under it until they come. */
export const QuestionSkeleton = () => (
  <div className={styles.page}>
    <div className={styles.card}>
      <Skeleton lines={1} width={120} />
      <Skeleton lines={3} align="center" />
      {[1, 2, 3, 4].map((choice) => (
        <Skeleton key={choice} height={60} radius={15} />
      ))}
    </div>
    <div className={styles.bar}>
      {[1, 2, 3].map((step) => (
        <Skeleton key={step} lines={1} width={60} align="center" />
      ))}
    </div>
  </div>
);
