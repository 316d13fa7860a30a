import { type ReactNode, useEffect, useLayoutEffect } from "react";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import type { LoadState } from "../../core/state/load_state";
import type { StateHolder } from "../../core/state/state_holder";
import { text } from "../../l10n/texts";
import { useHolderState } from "../screen/use_holder";
import { ErrorView } from "./error_view";
import styles from "./loaded_view.module.css";
import { LoadingView } from "./loading_view";
import { useWaitingNotice } from "./use_waiting_notice";

interface LoadedViewProps<Data> {
  /**
   * Such as a `RequestHolder`. It is told to load when the page opens and when the user tries again, and to refresh when
   * he signs in or out.
   */
  holder: StateHolder<LoadState<Data>> & { load(): unknown; refresh?(): unknown };
  /** Stands in the place of what is loaded until it comes. */
  placeholder?: ReactNode;
  /** In place of the failure's own message. */
  errorMessage?: string;
  children: (data: Data) => ReactNode;
}

/** A page, or a part of one, whose data has to be loaded first. Lists of pages have `PagedList`. */
export function LoadedView<Data>({ holder, placeholder, errorMessage, children }: LoadedViewProps<Data>) {
  const state = useHolderState(holder);
  // Before the placeholder is painted: on a slow phone that takes a while.
  useLayoutEffect(() => void holder.load(), [holder]);
  useEffect(() => signedInNotifier.subscribe(() => void holder.refresh?.()), [holder]);
  useWaitingNotice(state.status === "loading");
  if (state.status === "success") return children(state.data);
  if (state.status !== "error") {
    if (placeholder === undefined) return <LoadingView />;
    return (
      <div className={styles.placeholder} role="status" aria-label={text("loading")}>
        {placeholder}
      </div>
    );
  }
  const { message, statusCode } = state;
  return (
    <ErrorView message={errorMessage ?? message} statusCode={statusCode} onRetry={() => holder.load()} />
  );
}
