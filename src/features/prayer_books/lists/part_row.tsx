import { ItemRow } from "../../../ui/lists/item_row";
import type { BookPart } from "../records/book_part";
import { usePrayerTitlesSize } from "../settings/titles_size";

interface PartRowProps {
  part: BookPart;
  /** Its place in the list, from 0. */
  index: number;
  title?: string;
  detail?: string;
  onPress: () => unknown;
}

/** A part of a book that has a page of its own. */
export const PartRow = ({ part, index, title = part.title, detail, onPress }: PartRowProps) => (
  <ItemRow
    position={index + 1}
    title={title}
    titleSize={usePrayerTitlesSize()}
    detail={detail}
    onPress={onPress}
  />
);
