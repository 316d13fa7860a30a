import { type CSSProperties, type SyntheticEvent, useId } from "react";
import { text } from "../../l10n/texts";
import { FitText } from "../controls/fit_text";
import { Icon, type IconName } from "../controls/icon";
import { IconButton } from "../controls/icon_button";
import { Spinner } from "../controls/spinner";
import { Text } from "../controls/text";
import styles from "./select.module.css";

interface SelectOption<Value> {
  readonly value: Value;
  readonly label: string;
  readonly disabled?: boolean;
  /** After the label, in the list. */
  readonly icon?: IconName;
}

interface SelectProps<Value> {
  /** What is chosen here. A filled field shows it until something is chosen. */
  label: string;
  /** Stands in the field until something is chosen, for those that keep their label beside it. */
  hint?: string;
  options: readonly SelectOption<Value>[];
  /** One that no option has counts as none. */
  value: Value | undefined;
  onChange: (value: Value) => void;
  /** "beside": the label stays, with what is chosen next to it. "outlined": a line around, no fill and no arrow. */
  look?: "filled" | "beside" | "outlined";
  /** In a box of its own at the field's end. */
  icon?: IconName;
  height?: number;
  /** The colour of the field and of its list. */
  fill?: string;
  /** The options are still loading. */
  busy?: boolean;
  disabled?: boolean;
  /** Stands under the field, whose outline then is red; "true" for the outline alone. */
  error?: string | boolean;
  /** Stands in the field as long as there are no options. */
  emptyText?: string;
  /** Puts a button in the arrow's place that loads the options again. */
  onRefresh?: () => unknown;
}

const listHeight = 250;

/** Before it opens: the list lies above a field that is too low on the screen for one below it. */
function chooseSide({ currentTarget: field }: SyntheticEvent<HTMLElement>) {
  const { top, bottom } = field.getBoundingClientRect();
  const below = innerHeight - bottom;
  field.toggleAttribute("data-opens-up", below < listHeight && below < top);
}

/** The drop-down field for one of several values. */
export function Select<Value>({
  label,
  hint = "",
  options,
  value,
  onChange,
  look = "filled",
  icon,
  height = look === "outlined" ? 60 : 70,
  fill,
  busy = false,
  disabled = false,
  error,
  emptyText,
  onRefresh,
}: SelectProps<Value>) {
  const errorId = useId();
  const isEmpty = options.length === 0;
  const notice = isEmpty && !busy ? emptyText : undefined;
  const unchosen = notice ?? (look === "filled" ? label : hint);
  const isOff = disabled || busy || isEmpty;
  // What can be loaded again isn't off.
  const faded = isOff && !busy && !onRefresh;
  const endSpace = (icon ? height : 0) + (look === "outlined" ? 15 : 45);
  const style = {
    height,
    "--fill": fill,
    "--end-space": `${endSpace}px`,
    "--list-height": `${listHeight}px`,
  } as CSSProperties;
  const chosen = options.findIndex((option) => Object.is(option.value, value));
  const classes = [
    styles.field,
    look !== "filled" && styles[look],
    error && styles.invalid,
    faded && styles.faded,
  ];
  return (
    <div>
      <div className={classes.filter(Boolean).join(" ")} style={style}>
        <select
          className={styles.select}
          aria-label={label}
          aria-invalid={Boolean(error)}
          aria-describedby={typeof error === "string" ? errorId : undefined}
          disabled={isOff}
          value={chosen}
          onPointerDown={chooseSide}
          onKeyDown={chooseSide}
          onChange={(event) => onChange(options[Number(event.target.value)]!.value)}
        >
          <option value={-1} hidden disabled>
            {unchosen}
          </option>
          {options.map((option, index) => (
            <option key={index} className={styles.option} value={index} disabled={option.disabled}>
              {option.label}
              {option.icon && <Icon name={option.icon} size={18} color="var(--accent-teal)" />}
            </option>
          ))}
        </select>
        <div className={styles.content} inert={isOff} aria-hidden="true">
          {look === "beside" && <span className={styles.label}>{label}</span>}
          <span className={styles.chosen}>
            {notice ? (
              <Text as="span" size={11} lines={2} color="title">
                {notice}
              </Text>
            ) : (
              <FitText size={12} smallest={10}>
                {options[chosen]?.label ?? unchosen}
              </FitText>
            )}
          </span>
        </div>
        {look === "outlined" && (
          <fieldset className={styles.outline} aria-hidden="true">
            <legend>{label}</legend>
          </fieldset>
        )}
        <div className={styles.end}>
          {busy && (
            <span className={styles.spinner}>
              <Spinner turn={1.2} />
            </span>
          )}
          {!busy && onRefresh && (
            <IconButton
              icon="refresh"
              size={15}
              color="var(--accent-teal)"
              label={text("update")}
              onPress={onRefresh}
            />
          )}
          {!busy && !onRefresh && look !== "outlined" && (
            <span className={styles.arrow}>
              <Icon name="arrow_down" size={18} />
            </span>
          )}
          {icon && (
            <span className={styles.iconBox}>
              <Icon name={icon} size={22} color="var(--accent-teal)" />
            </span>
          )}
        </div>
      </div>
      {typeof error === "string" && (
        <p id={errorId} className={styles.error}>
          {error}
        </p>
      )}
    </div>
  );
}
