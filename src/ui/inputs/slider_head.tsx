import { Icon, type IconName } from "../controls/icon";
import styles from "./slider_head.module.css";

interface SliderHeadProps {
  label: string;
  icon: IconName;
  /** The word for what is chosen. */
  value: string;
}

/** Stands over a slider and says what it changes and how far. */
export const SliderHead = ({ label, icon, value }: SliderHeadProps) => (
  <div className={styles.head}>
    {label}
    <span className={styles.value}>
      <Icon name={icon} size={15} color="var(--accent-teal)" />
      {value}
    </span>
  </div>
);
