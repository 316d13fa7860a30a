import { type ReactNode, useEffect, useRef } from "react";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import type { ListHandle } from "../../../ui/lists/list";
import pageStyles from "../../../ui/lists/list_page.module.css";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { doubtSync } from "../data/doubt_sync";
import type { DoubtItem } from "../records/doubt";
import { DoubtCard } from "./doubt_card";
import type { DoubtList } from "./doubt_list";
import styles from "./doubt_list_view.module.css";

interface DoubtListViewProps {
  list: DoubtList;
  label: string;
  header?: ReactNode;
  empty?: ReactNode;
}

/** A list of questions. What a sync has brought shows at once, unless the user has scrolled on. */
export function DoubtListView({
  list,
  label,
  header = <div className={pageStyles.start} />,
  empty = <EmptyView icon="question" message={text("noResultFound")} />,
}: DoubtListViewProps) {
  const view = useRef<ListHandle>(null);
  useEffect(
    () =>
      doubtSync.changes.subscribe(() => {
        if (list.sort === "newest" && view.current?.isAtStart()) void list.refresh();
      }),
    [list],
  );
  return (
    <PagedList
      ref={view}
      pages={list}
      label={label}
      gap={10}
      inset={22}
      rowHeight={120}
      header={header}
      footer={<div className={styles.end} />}
      placeholder={<Placeholder shape="textCard" />}
      empty={empty}
      renderItem={renderDoubt}
    />
  );
}

export const renderDoubt = (doubt: DoubtItem) => <DoubtCard doubt={doubt} />;
