import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Ring } from "../../../ui/controls/ring";
import styles from "./programme_screen.module.css";

interface ScoreRingProps {
  /** Before that, the ring is grey. */
  hasStarted: boolean;
  color: string;
  /** The points, as they are written under the ring. */
  points: string;
  /** Makes a button of the ring once the programme has started. */
  onPress?: () => unknown;
}

/** A ring that stands for a score. */
export function ScoreRing({ hasStarted, color: given, points, onPress }: ScoreRingProps) {
  const color = hasStarted ? given : "var(--secondary-text)";
  const content = (
    <>
      <Icon name="chart" size={40} color={color} />
      {onPress && text(hasStarted ? "rate_your_progress" : "not_started")}
    </>
  );
  return (
    <div className={styles.score}>
      <div data-faded={!hasStarted || undefined} className={styles.ring}>
        <Ring colors={[color, "var(--card-surface)"]} strokeWidth={22} size={160}>
          {onPress && hasStarted ? (
            <Pressable className={styles.disc} radius={55} onPress={onPress}>
              {content}
            </Pressable>
          ) : (
            <div className={styles.disc}>{content}</div>
          )}
        </Ring>
      </div>
      <span className={styles.points}>
        {`${text("point")} ${points}`}
        <Icon name="chart" size={20} color="var(--selection-blue)" />
      </span>
    </div>
  );
}
