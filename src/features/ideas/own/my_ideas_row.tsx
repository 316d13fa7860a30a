import { pushScreenRoute } from "../../../core/navigation/navigation";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { isInternetDisconnected } from "../../../platform/connectivity/connectivity";
import { Row } from "../../../ui/lists/row";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { useInView } from "../../../ui/screen/use_in_view";
import { countOwnIdeas } from "../data/own_idea_repository";

/** Leads to the user's ideas, if there are any. */
export function MyIdeasRow() {
  const isSignedIn = useHolderState(signedInNotifier);
  return isSignedIn && !isInternetDisconnected() ? <CountedRow /> : null;
}

function CountedRow() {
  const ideas = useHolder(() => new RequestHolder(countOwnIdeas));
  // The user may have sent one meanwhile.
  useInView(() => ideas.refresh());
  const state = useHolderState(ideas);
  if (state.status === "error") return null;
  if (state.status !== "success") return <Skeleton height={70} radius={20} />;
  if (state.data === 0) return null;
  return (
    <Row
      icon="folder"
      iconColor="var(--accent-teal)"
      title={text("my_ideas")}
      note={`${state.data} ${text("ideas")}`}
      padding="14px 16px"
      onPress={() => pushScreenRoute("MyIdeasScreen")}
    />
  );
}
