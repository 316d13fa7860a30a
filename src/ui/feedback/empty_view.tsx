import { text } from "../../l10n/first_texts";
import { currentLanguage } from "../../l10n/language";
import { Icon, type IconName } from "../controls/icon";
import styles from "./empty_view.module.css";

interface EmptyViewProps {
  message: string;
  /** Names the other sections that have what is missing here: who reads only the message would believe it lost. */
  elsewhere?: readonly string[];
  /** null for the text alone. */
  icon?: IconName | null;
  iconSize?: number;
  iconColor?: string;
}

/** Stands in the middle of a page or a list that has nothing to show. */
export function EmptyView({
  message,
  elsewhere = [],
  icon = "folder",
  iconSize = 50,
  iconColor = "var(--page-ink, var(--accent-teal))",
}: EmptyViewProps) {
  return (
    <div className={styles.view}>
      {icon && <Icon name={icon} size={iconSize} color={iconColor} />}
      <p className={styles.message}>{elsewhere.length > 0 ? pointTo(elsewhere) : message}</p>
    </div>
  );
}

function pointTo(sections: readonly string[]): string {
  const names = sections.map((name) => `«${name}»`);
  return text("found_elsewhere", new Intl.ListFormat(currentLanguage().code).format(names));
}
