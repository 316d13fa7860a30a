import { Banner } from "../../ui/controls/banner";
import type { IconName } from "../../ui/controls/icon";
import styles from "./abstinence.module.css";

/** The head of each page about the forty days. */
export const AbstinenceHeading = ({ title, icon }: { title: string; icon: IconName }) => (
  <div className={styles.heading}>
    <Banner colors={["#d84e5b", "#f34076"]} tint="#ff8091" title={title} icon={icon} iconSize={20} />
  </div>
);
