import { useRef } from "react";
import { text } from "../../../l10n/texts";
import { Collapse } from "../../../ui/controls/collapse";
import { IconButton } from "../../../ui/controls/icon_button";
import { Text } from "../../../ui/controls/text";
import styles from "./answer_banner.module.css";
import type { Comment } from "./comment";

interface AnswerBannerProps {
  answered: Comment | undefined;
  onClose: () => void;
}

/** Says above the field which comment is being answered. */
export function AnswerBanner({ answered, onClose }: AnswerBannerProps) {
  // Stays while the banner closes.
  const latest = useRef(answered);
  latest.current = answered ?? latest.current;
  return (
    <Collapse open={answered !== undefined}>
      <div className={styles.banner}>
        <div className={styles.text}>
          <Text size={10} color="secondary" lines={1}>
            {text("reply_to")} <b>{latest.current?.author}</b>
          </Text>
          <Text color="body" lines={1}>
            {latest.current?.text}
          </Text>
        </div>
        <IconButton icon="cross" size={22} label={text("cancel")} onPress={onClose} />
      </div>
    </Collapse>
  );
}
