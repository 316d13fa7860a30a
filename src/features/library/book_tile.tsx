import { pushScreenRoute } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { markLatin } from "../../ui/controls/mark_latin";
import { Pressable } from "../../ui/controls/pressable";
import { Text } from "../../ui/controls/text";
import { Picture } from "../../ui/media/picture";
import styles from "./book_tile.module.css";
import type { Book } from "./records/book";

/** A book in a grid or a strip, which opens its page. */
export const BookTile = ({ book }: { book: Book }) => (
  <Pressable
    className={styles.tile}
    radius={15}
    onPress={() => pushScreenRoute("BookDetailScreen", { id: book.id })}
  >
    <BookCover cover={book.cover} />
    <span className={styles.authors}>{markLatin(book.authors.join("، "))}</span>
    <Text as="span" weight={700} color="title" lines={2}>
      {book.name}
    </Text>
  </Pressable>
);

export const BookCover = ({ cover }: { cover?: string }) => (
  <Picture
    src={cover}
    ratio={5 / 7}
    radius={15}
    failure={cover ? undefined : <span className={styles.noCover}>{text("no_image")}</span>}
  />
);
