import { useEffect, useEffectEvent, useRef, useState } from "react";
import { latinLang } from "../../l10n/latin_lang";
import { withoutEnds } from "../../l10n/searchable_text";
import { text as translate } from "../../l10n/texts";
import { IconButton } from "../controls/icon_button";
import { Pressable } from "../controls/pressable";
import { useBackGuard } from "../screen/route_context";
import { onActionKey } from "./on_action_key";
import styles from "./search_field.module.css";
import { SearchReporter } from "./search_reporter";

/** The longest verse, signs included. Hosts refuse an address that holds a whole copied page. */
const longestText = 1200;

interface SearchFieldProps {
  hint?: string;
  /** Told of each real change, without the blanks and signs around the words. */
  onChange?: (text: string) => void;
  /** Tells `onChange` only after a pause of this many milliseconds in the typing. */
  delay?: number;
  /** Runs with the words, by the search button and by the keyboard's search key. */
  onSubmit?: (text: string) => void;
  /** Runs after the button at the field's end has emptied it; `onChange` does not. */
  onClear?: () => void;
  /** For a screen that holds the text itself, to fill or empty the field. */
  text?: string;
  onTextChange?: (text: string) => void;
  autoFocus?: boolean;
  /** Going back empties the field first: for a chooser, with which the user would lose what he has chosen. */
  emptiesOnBack?: boolean;
  /** Leaves out the space at the field's sides. */
  flush?: boolean;
  /** Makes a lower field for a top bar, with this word on a button at its end in place of the icon. */
  submitLabel?: string;
}

/** The search box above a screen's results. */
export function SearchField({
  hint = translate("search"),
  onChange,
  delay,
  onSubmit,
  onClear,
  text: givenText,
  onTextChange,
  autoFocus,
  emptiesOnBack = false,
  flush,
  submitLabel,
}: SearchFieldProps) {
  const [ownText, setOwnText] = useState("");
  const text = givenText ?? ownText;
  const input = useRef<HTMLInputElement>(null);

  const [reporter] = useState(() => new SearchReporter(delay));
  const tell = useEffectEvent((changed: string) => onChange?.(changed));
  useEffect(() => reporter.follow((changed) => tell(changed)), [reporter]);

  const change = (changed: string) => {
    setOwnText(changed);
    onTextChange?.(changed);
  };
  const clear = () => {
    change("");
    reporter.cleared();
    onClear?.();
  };
  useBackGuard(emptiesOnBack && text !== "", clear);
  const submit = () => {
    input.current!.blur();
    onSubmit?.(withoutEnds(text));
  };
  const iconColor = "var(--search-icon)";
  return (
    <search
      className={styles.field}
      style={{ marginInline: flush ? 0 : undefined }}
      data-low={submitLabel ? true : undefined}
    >
      {!submitLabel && (
        <IconButton icon="search" size={24} color={iconColor} label={translate("search")} onPress={submit} />
      )}
      <input
        ref={input}
        className={styles.input}
        type="search"
        enterKeyHint="search"
        aria-label={hint}
        placeholder={hint}
        value={text}
        lang={latinLang(text)}
        maxLength={longestText}
        // biome-ignore lint/a11y/noAutofocus: for screens that the user opens in order to type
        autoFocus={autoFocus}
        onChange={(event) => {
          change(event.target.value);
          reporter.typed(event.target.value);
        }}
        onKeyDown={onActionKey(submit)}
      />
      {text !== "" && (
        <IconButton
          icon="cross_circle"
          size={25}
          color={iconColor}
          label={translate("delete")}
          onPress={() => {
            clear();
            input.current!.focus();
          }}
        />
      )}
      {submitLabel && (
        <Pressable className={styles.submit} splash="#ffffff3d" onPress={submit}>
          {submitLabel}
        </Pressable>
      )}
    </search>
  );
}
