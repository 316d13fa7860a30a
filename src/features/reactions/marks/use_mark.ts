import { useEffect, useMemo } from "react";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { doubleTapEnd } from "../../../ui/controls/double_tap";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { toastRequestFailure } from "../../../ui/feedback/show_request_failure";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { ItemRef } from "../item_ref";
import { MarkHolder } from "./mark_holder";
import type { Mark } from "./mark_repository";

export interface ShownMark {
  readonly isSet: boolean;
  readonly isWorking: boolean;
  /** For a tap. It asks whoever has no account to sign in, and says when the service refuses. */
  readonly toggle: () => Promise<void>;
}

interface MarkOptions {
  /** For the bookmark of a content. */
  readonly contentKindId?: number;
  /** For posts of organisations, whose list tells it. */
  readonly isSet?: boolean;
  /** What the page shows, if it shows the button before that has come. */
  readonly record?: unknown;
}

/** The user's like or bookmark of an item, for the button that shows and changes it. */
export function useMark(
  mark: Mark,
  { kind, id }: ItemRef,
  { contentKindId, isSet, record }: MarkOptions = {},
): ShownMark {
  const holder = useMemo(() => new MarkHolder(mark, { kind, id }, isSet), [mark, kind, id, isSet]);
  useEffect(() => () => holder.close(), [holder]);
  const isSignedIn = useHolderState(signedInNotifier);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a user who signs in meanwhile has marks of his own, and a record that comes at another try brings the mark that couldn't be learnt at the first one
  useEffect(() => void holder.load(), [holder, isSignedIn, record]);
  const toggle = async () => {
    const [failure] = await Promise.all([runIfLoggedIn(() => holder.toggle(contentKindId)), doubleTapEnd()]);
    if (failure) toastRequestFailure(failure);
  };
  return { ...useHolderState(holder), toggle };
}
