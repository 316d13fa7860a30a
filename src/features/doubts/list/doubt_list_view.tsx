import type { ReactNode } from "react";
import { SyncedList } from "../../../ui/lists/synced_list";
import { doubtSync } from "../data/doubt_sync";
import type { DoubtItem } from "../records/doubt";
import { DoubtCard } from "./doubt_card";
import type { DoubtList } from "./doubt_list";

interface DoubtListViewProps {
  list: DoubtList;
  label: string;
  empty?: ReactNode;
}

export const DoubtListView = (props: DoubtListViewProps) => (
  <SyncedList {...props} changes={doubtSync.changes} renderItem={renderDoubt} />
);

export const renderDoubt = (doubt: DoubtItem) => <DoubtCard doubt={doubt} />;
