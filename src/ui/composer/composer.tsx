import { type ComponentType, type ReactNode, useEffect, useRef, useState } from "react";
import { latinLang } from "../../l10n/latin_lang";
import { text as translate } from "../../l10n/texts";
import { IconButton } from "../controls/icon_button";
import { showToastMessage } from "../feedback/toast";
import { takeText } from "../inputs/take_text";
import { useBackGuard } from "../screen/route_context";
import styles from "./composer.module.css";
import type { EmojiPanelProps } from "./emoji_panel";
import { SendButton, type Sending } from "./send_button";
import { useKeyboard } from "./use_keyboard";

interface ComposerProps {
  text: string;
  onChange: (text: string) => void;
  sending: Sending;
  /** Runs only when there is something to send. */
  onSend: () => unknown;
  /** Stands above the field, such as what is being answered. */
  children?: ReactNode;
  /** Buttons beside the empty field, for what can be sent in place of a text. */
  tools?: ReactNode;
  /** One that has the place of the send button until there is something to send. */
  firstTool?: ReactNode;
  /** A file or a recording that is sent in place of a text; it takes the field's place. */
  held?: ReactNode;
}

/** More lines than this can't be typed. */
const mostLines = 50;

/** Where a message is written, at the foot of a conversation. The emojis take the place of the keyboard. */
export function Composer({
  text,
  onChange,
  sending,
  onSend,
  children,
  tools,
  firstTool,
  held,
}: ComposerProps) {
  const field = useRef<HTMLTextAreaElement>(null);
  const keyboard = useKeyboard();
  const [Panel, setPanel] = useState<ComponentType<EmojiPanelProps>>();
  const [isOpen, setOpen] = useState(false);
  /** The panel comes and goes with the keyboard, so that nothing moves above them. */
  const [isSwapped, setSwapped] = useState(false);
  const hasKeyboard = keyboard.height > 0;

  useEffect(() => {
    if (!hasKeyboard) return;
    setSwapped(true);
    setOpen(false);
  }, [hasKeyboard]);
  useBackGuard(isOpen, () => setOpen(false));

  const toggle = async () => {
    if (!Panel) {
      try {
        const { EmojiPanel } = await import("./emoji_panel");
        setPanel(() => EmojiPanel);
      } catch {
        showToastMessage(translate("connection_error"));
        return;
      }
    }
    field.current?.blur();
    setSwapped(hasKeyboard);
    setOpen(!isOpen);
  };
  const insert = (emoji: string) => {
    if (!field.current) return;
    const { selectionStart, selectionEnd } = field.current;
    field.current.setRangeText(emoji, selectionStart, selectionEnd, "end");
    field.current.dispatchEvent(new Event("input", { bubbles: true }));
  };
  const isEmpty = !text.trim() && !held;
  const send = () => {
    if (isEmpty) return undefined;
    field.current?.blur();
    setOpen(false);
    return onSend();
  };

  const height = isOpen ? Math.max(keyboard.fullHeight - keyboard.height, 0) : 0;
  return (
    <div className={styles.composer}>
      {children}
      <div className={styles.row}>
        {isEmpty && firstTool && sending !== "running" ? (
          firstTool
        ) : (
          <SendButton sending={sending} onPress={send} />
        )}
        {held ?? (
          <>
            <div className={styles.field} data-text={text} lang={latinLang(text)}>
              <textarea
                ref={field}
                rows={1}
                value={text}
                aria-label={translate("type_your_message_here")}
                placeholder={translate("type_your_message_here")}
                onChange={takeText(text, { maxLines: mostLines }, onChange)}
              />
            </div>
            <IconButton icon="smile" size={25} label="شکلک‌ها" aria-expanded={isOpen} onPress={toggle} />
          </>
        )}
        {!text.trim() && tools}
      </div>
      <div className={styles.panel} style={{ height }} data-swapped={isSwapped || undefined} inert={!isOpen}>
        {Panel && <Panel height={keyboard.fullHeight} onPick={insert} />}
      </div>
    </div>
  );
}
