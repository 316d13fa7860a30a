import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import { Text } from "../controls/text";
import styles from "./recitation_choice_row.module.css";

interface RecitationChoiceRowProps {
  name: string;
  selected: boolean;
  onSelect: () => unknown;
  /** Left out where there is nothing to download. */
  onDownload?: () => unknown;
}

/** Somebody who recites: chosen with a tap, downloaded with another. */
export const RecitationChoiceRow = ({ name, selected, onSelect, onDownload }: RecitationChoiceRowProps) => (
  <div className={styles.row}>
    <Pressable className={styles.choice} radius={15} aria-pressed={selected} onPress={onSelect}>
      <Text weight={700} color="title" lines={2}>
        {name}
      </Text>
      <span className={styles.state}>{text(selected ? "selected" : "selection")}</span>
    </Pressable>
    {onDownload && (
      <Pressable className={styles.download} radius={15} onPress={onDownload}>
        {text("download")}
        <Icon name="download" size={15} />
      </Pressable>
    )}
  </div>
);
