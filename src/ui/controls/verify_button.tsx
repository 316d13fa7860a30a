import { useRef } from "react";
import { flushSync } from "react-dom";
import { text } from "../../l10n/texts";
import { Pressable } from "./pressable";
import styles from "./verify_button.module.css";

interface VerifyButtonProps {
  /** Whether the field takes typing. The first press opens one that does not. */
  editable: boolean;
  onEdit: () => void;
  /** Whether what the field holds is known to be the user's. */
  approved: boolean;
  onVerify: () => unknown;
}

/** Stands at the end of a number or an address that counts only once it is verified. */
export function VerifyButton({ editable, onEdit, approved, onVerify }: VerifyButtonProps) {
  const button = useRef<HTMLButtonElement>(null);
  const edit = () => {
    // The button may be gone by then.
    const field = button.current?.parentElement;
    // The phone's keyboard comes only for a field that takes typing by then.
    flushSync(onEdit);
    field?.querySelector("input")?.focus();
  };
  if (editable && approved) return <span className={styles.approved}>{text("approved")}</span>;
  return (
    <Pressable ref={button} className={styles.button} onPress={editable ? onVerify : edit}>
      {text(editable ? "verify" : "edit")}
    </Pressable>
  );
}
