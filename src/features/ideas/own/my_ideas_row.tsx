import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { text } from "../../../l10n/texts";
import { isInternetDisconnected } from "../../../platform/connectivity/connectivity";
import { Row } from "../../../ui/lists/row";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useHolderState } from "../../../ui/screen/use_holder";
import { useInView } from "../../../ui/screen/use_in_view";
import { listOwnIdeas } from "../data/own_idea_repository";

/** Leads to the user's ideas, if there are any. */
export function MyIdeasRow() {
  const isSignedIn = useHolderState(signedInNotifier);
  return isSignedIn && !isInternetDisconnected() ? <CountedRow /> : null;
}

function CountedRow() {
  const [count, setCount] = useState<number>();
  // The user may have sent one meanwhile.
  useInView(async () => {
    const ideas = await listOwnIdeas(0).catch(() => undefined);
    setCount((known) => ideas?.length ?? known ?? 0);
  });
  if (count === undefined) return <Skeleton height={70} radius={20} />;
  if (count === 0) return null;
  return (
    <Row
      icon="folder"
      iconColor="var(--accent-teal)"
      title={text("my_ideas")}
      note={`${count} ${text("ideas")}`}
      padding="14px 16px"
      onPress={() => pushScreenRoute("MyIdeasScreen")}
    />
  );
}
