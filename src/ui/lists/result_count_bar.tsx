import { text } from "../../l10n/texts";
import { GradientButton } from "../controls/gradient_button";
import { Spinner } from "../controls/spinner";
import styles from "./result_count_bar.module.css";

interface ResultCountBarProps {
  /** How many results a filter leaves; not known when left out. */
  count?: number;
  /** They are being counted. */
  loading?: boolean;
  disabled?: boolean;
  onFilter: () => unknown;
}

/** The footer of a filtered list: the number of its results, and the button that leads to the filter or applies it. */
export const ResultCountBar = ({ count, loading, disabled, onFilter }: ResultCountBarProps) => (
  <footer className={styles.bar}>
    <span className={styles.count} role="status">
      {loading ? (
        <Spinner size={13} strokeWidth={2} turn={1.4} />
      ) : (
        `${count ?? "ــ"} ${text("search_count")}`
      )}
    </span>
    <div className={styles.button}>
      <GradientButton
        label={text("filter_it")}
        icon="chart_filter"
        iconSize={20}
        fontSize={12}
        height={50}
        margin={0}
        radius={15}
        gradient="#6b5ef8"
        disabled={disabled}
        onPress={onFilter}
      />
    </div>
  </footer>
);
