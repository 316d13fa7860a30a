import { Icon } from "./icon";
import styles from "./profile_icon.module.css";

/** Stands for a user without a picture. */
export function ProfileIcon() {
  return (
    <span className={styles.circle}>
      <Icon name="profile_3" size={20} />
    </span>
  );
}
