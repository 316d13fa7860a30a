import { type ChangeEvent, type ComponentProps, type ReactNode, useId, useRef } from "react";
import { latinLang } from "../../l10n/latin_lang";
import { onActionKey } from "./on_action_key";
import { scrollToMessage } from "./scroll_to_message";
import { takeText } from "./take_text";
import styles from "./text_field.module.css";
import { useDigits } from "./use_digits";

interface TextFieldProps
  extends Pick<
    ComponentProps<"input">,
    | "type"
    | "name"
    | "autoComplete"
    | "autoFocus"
    | "enterKeyHint"
    | "readOnly"
    | "disabled"
    | "onClick"
    | "onMouseUp"
    | "onBlur"
  > {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** Shown under the field, whose outline then is red. */
  error?: string;
  /** Takes digits alone, typed in any script, as Latin ones. */
  digits?: boolean;
  /** For digits whose meaning lies in what stands around them: whether a change to this text counts. */
  accepts?: (text: string) => boolean;
  /** More letters, or digits, don't fit. */
  maxLength?: number;
  /** For what is written from the left in every language: numbers, addresses. */
  leftToRight?: boolean;
  /** How many lines the field shows. */
  lines?: number;
  /** More lines don't fit. */
  maxLines?: number;
  /** Runs at the keyboard's action key; in a field of several lines that key starts a new one. */
  onSubmit?: () => void;
  /** Stands before the text, such as a country code; field and label then run from the left as well. */
  prefix?: ReactNode;
  /** Stands after the text, such as a button. */
  suffix?: ReactNode;
}

/** Of several messages, the one of the field in which the user still writes. */
function scrollToOwnMessage(message: HTMLElement | null) {
  if (message?.previousElementSibling?.contains(document.activeElement)) scrollToMessage(message);
}

/** The outlined field of forms. */
export function TextField({
  label,
  value,
  onChange,
  error,
  digits,
  accepts = () => true,
  maxLength,
  leftToRight,
  lines = 1,
  maxLines,
  onSubmit,
  prefix,
  suffix,
  ...attributes
}: TextFieldProps) {
  const id = useId();
  const input = useRef<HTMLInputElement>(null);
  const { composed, read: readDigits } = useDigits(input, maxLength);
  const shared = {
    id,
    className: styles.input,
    value,
    placeholder: " ",
    lang: latinLang(value),
    dir: leftToRight ? "ltr" : undefined,
    "aria-invalid": Boolean(error),
    "aria-describedby": error ? `${id}-error` : undefined,
  };
  const take = takeText(value, { maxLength, maxLines }, onChange);
  const takeDigits = ({ target: { value: entered }, nativeEvent }: ChangeEvent<HTMLInputElement>) => {
    const read = readDigits((nativeEvent as InputEvent).isComposing);
    if (accepts(entered)) onChange(read);
  };
  const { name, autoFocus, readOnly, disabled } = attributes;
  return (
    <div>
      <div
        className={styles.field}
        data-invalid={error ? true : undefined}
        data-prefixed={prefix ? true : undefined}
        dir={prefix ? "ltr" : undefined}
      >
        {prefix}
        {lines > 1 ? (
          <textarea {...shared} {...{ name, autoFocus, readOnly, disabled }} rows={lines} onChange={take} />
        ) : (
          <input
            {...shared}
            {...attributes}
            ref={input}
            value={composed ?? value}
            inputMode={digits ? "numeric" : undefined}
            onChange={digits ? takeDigits : take}
            onCompositionEnd={digits ? () => void readDigits(false) : undefined}
            onKeyDown={onActionKey(onSubmit)}
          />
        )}
        <label htmlFor={id} className={styles.label}>
          {label}
        </label>
        {suffix}
        <fieldset className={styles.outline} aria-hidden="true">
          <legend>
            <span>{label}</span>
          </legend>
        </fieldset>
      </div>
      {error && (
        <p ref={scrollToOwnMessage} id={`${id}-error`} className={styles.error}>
          {error}
        </p>
      )}
    </div>
  );
}
