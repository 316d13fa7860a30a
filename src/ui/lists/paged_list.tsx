import { type ReactNode, useEffect } from "react";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import { text } from "../../l10n/texts";
import { ErrorView } from "../feedback/error_view";
import { showToastMessage } from "../feedback/toast";
import { useWaitingNotice } from "../feedback/use_waiting_notice";
import { useHolderState } from "../screen/use_holder";
import { LoadingRow } from "./loading_row";
import { Masonry } from "./masonry";
import type { PagedItems } from "./paged_items";
import styles from "./paged_list.module.css";
import { Repeat } from "./repeat";
import { RetryRow } from "./retry_row";
import { VirtualRows, type VirtualRowsProps } from "./virtual_rows";

interface PagedListProps<Item, Key>
  extends Omit<VirtualRowsProps<Item>, "items" | "itemKey" | "onNearEnd" | "onRefresh"> {
  pages: PagedItems<Item, Key>;
  /** One for a list, three for a grid. */
  columns?: 1 | 2 | 3;
  /** Stands in the place of each item while the first page loads. */
  placeholder: ReactNode;
  /** Shown when there is nothing in the list. */
  empty?: ReactNode;
  /** Puts the items, of whatever heights, into two columns without gaps. All of them are drawn, not only those in view. */
  mosaic?: boolean;
  /** Lets the user load the list again by pulling it down. */
  refreshable?: boolean;
}

/** A list that loads its pages itself, the next one when the user comes near its end, and says when that fails. */
export function PagedList<Item, Key>({
  pages,
  placeholder,
  empty,
  refreshable,
  mosaic,
  header,
  footer,
  ...rows
}: PagedListProps<Item, Key>) {
  const { items, status, hasNext, failure } = useHolderState(pages);
  const { columns = mosaic ? 2 : 1, gap, columnGap, inset = 0 } = rows;
  useEffect(() => {
    if (pages.state.status === "initial") void pages.load();
  }, [pages]);
  useEffect(() => signedInNotifier.subscribe(() => void pages.renew()), [pages]);
  useWaitingNotice(status === "loading" && items.length === 0);
  const retry = () => pages.retry();
  const refresh = async () => {
    await pages.refresh();
    // The list's end, where a failure shows otherwise, is far from the finger.
    if (pages.state.failure && pages.state.items.length > 0) showToastMessage(pages.state.failure.message);
  };

  let end = footer;
  if (items.length === 0) {
    if (status === "error") end = <ErrorView {...failure} onRetry={retry} />;
    else if (status === "success") end = empty;
    else {
      end = (
        <div className={styles.places} role="status" aria-label={text("loading")}>
          <Repeat
            count={columns === 1 ? 8 : columns * 4}
            {...{ columns, gap, columnGap }}
            padding={`0 ${inset}px`}
          >
            {placeholder}
          </Repeat>
        </div>
      );
    }
  } else if (status === "error") end = <RetryRow inset={inset} onRetry={retry} />;
  else if (status === "loading" && hasNext) end = <LoadingRow />;

  const ends = {
    header,
    footer: end,
    onRefresh: refreshable ? refresh : undefined,
    onNearEnd: (scrolled: boolean) => {
      // After a failure, scrolling on asks a list again; a grid waits for its button.
      if (status !== "error" || (scrolled && columns === 1)) void pages.loadNext();
    },
  };
  if (mosaic) {
    return (
      <VirtualRows
        {...ends}
        label={rows.label}
        inset={inset}
        items={items.length > 0 ? [items] : []}
        itemKey={() => "mosaic"}
        renderItem={(all) => <Masonry items={all} itemKey={pages.itemKey} renderItem={rows.renderItem} />}
      />
    );
  }
  return <VirtualRows {...rows} {...ends} items={items} itemKey={pages.itemKey} />;
}
