import type { ComponentProps, ReactNode } from "react";
import { ItemRow } from "../../../ui/lists/item_row";
import { MarkStar } from "../marks/mark_star";
import type { QuranMark } from "../marks/quran_marks";

interface ListRowProps extends Omit<ComponentProps<typeof ItemRow>, "actions"> {
  /** What its star stands for. */
  mark: QuranMark;
  /** After the star. */
  action?: ReactNode;
}

/** A place or a verse of the Quran that can be opened and marked. */
export const ListRow = ({ mark, action, ...row }: ListRowProps) => (
  <ItemRow
    {...row}
    actions={
      <>
        <MarkStar {...mark} />
        {action}
      </>
    }
  />
);
