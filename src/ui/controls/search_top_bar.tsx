import { type ReactNode, useState } from "react";
import { text as translate } from "../../l10n/texts";
import { onActionKey } from "../inputs/on_action_key";
import { useBackGuard } from "../screen/route_context";
import { IconButton } from "./icon_button";
import styles from "./search_top_bar.module.css";
import { TopBar } from "./top_bar";

interface SearchTopBarProps {
  title: string;
  hint: string;
  /** Gets the text as typed after each change, and without the blanks around it when the user sends it off. */
  onSearch: (text: string) => void;
  /** Runs whenever the search is left, by whichever way. */
  onClose: () => void;
  /** What the back button does while nothing is searched for, in place of closing the screen. */
  onBack?: () => void;
  actions?: ReactNode;
}

/** A top bar whose title turns into a search field and back. */
export function SearchTopBar({ title, hint, onSearch, onClose, onBack, actions }: SearchTopBarProps) {
  const [text, setText] = useState<string>();
  const searching = text !== undefined;
  const stopSearching = () => {
    setText(undefined);
    onClose();
  };
  useBackGuard(searching, stopSearching);

  const change = (typed: string) => {
    setText(typed);
    onSearch(typed);
  };
  const field = (
    <input
      className={styles.field}
      type="search"
      enterKeyHint="search"
      // biome-ignore lint/a11y/noAutofocus: the user has just asked for the field
      autoFocus
      aria-label={hint}
      placeholder={hint}
      value={text ?? ""}
      onChange={(event) => change(event.target.value)}
      onKeyDown={onActionKey(() => onSearch((text ?? "").trim()))}
    />
  );
  return (
    <TopBar
      title={searching ? field : title}
      titleSize={14}
      titleColor="var(--title-text)"
      onBack={searching ? stopSearching : onBack}
      actions={
        <>
          {actions}
          <IconButton
            icon="search"
            size={26}
            label={translate("search")}
            onPress={() => (searching ? onSearch(text.trim()) : setText(""))}
          />
        </>
      }
    />
  );
}
