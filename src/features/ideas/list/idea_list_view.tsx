import { type ReactNode, useCallback } from "react";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { SyncedList } from "../../../ui/lists/synced_list";
import { ideaSync } from "../data/idea_sync";
import type { Idea } from "../records/idea";
import { IdeaCard } from "./idea_card";
import type { IdeaList } from "./idea_list";

interface IdeaListViewProps {
  list: IdeaList;
  label: string;
  /** Lets the user go on from one idea to its neighbours. */
  walks?: boolean;
  empty?: ReactNode;
}

export function IdeaListView({
  walks,
  empty = <EmptyView message={text("no_idea_found")} />,
  ...list
}: IdeaListViewProps) {
  const renderIdea = useCallback((idea: Idea) => <IdeaCard idea={idea} walks={walks} />, [walks]);
  return <SyncedList {...list} empty={empty} changes={ideaSync.changes} renderItem={renderIdea} />;
}
