import { useRef } from "react";
import { text } from "../../l10n/first_texts";
import { Icon } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import styles from "./error_view.module.css";
import { openSignInScreen } from "./open_sign_in_screen";

interface ErrorViewProps {
  message?: string;
  onRetry?: () => unknown;
  /** 401 asks the user to sign in; the message is then not shown. */
  statusCode?: number;
  /** What that asks for. */
  signInMessage?: string;
}

/** Stands in the middle of a page whose request failed. */
export function ErrorView({
  message = text("no_internet"),
  onRetry,
  statusCode,
  signInMessage = text("open_account_1"),
}: ErrorViewProps) {
  const view = useRef<HTMLDivElement>(null);
  if (statusCode === 401) {
    return (
      <div ref={view} className={styles.view}>
        <Icon name="profile_2" size={75} color="var(--page-ink, var(--error-red))" />
        <h2 className={styles.title}>{text("no_access")}</h2>
        <p className={styles.explanation}>{signInMessage}</p>
        <Pressable
          className={styles.signIn}
          radius={15}
          splash="var(--accent-teal)"
          onPress={async () => {
            // What has begun anew by itself has taken this view away.
            if ((await openSignInScreen()) && view.current) await onRetry?.();
          }}
        >
          {text("login")}
        </Pressable>
      </div>
    );
  }
  return (
    <div className={styles.view} role="alert">
      <Icon name="error" size={40} />
      <p className={styles.message}>{message}</p>
      <Pressable className={styles.retry} radius={10} onPress={onRetry}>
        {text("try_again")}
      </Pressable>
    </div>
  );
}
