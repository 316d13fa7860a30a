import { useEffect } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { markLatin } from "../../../ui/controls/mark_latin";
import type { MenuEntry } from "../../../ui/controls/menu";
import { Text } from "../../../ui/controls/text";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Skeleton } from "../../../ui/lists/skeleton";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { showAttachmentListSheet } from "../../files";
import { sendAddView } from "../../reactions";
import { BookStrip } from "../book_strip";
import { BookCover } from "../book_tile";
import { LibraryRepository } from "../library_repository";
import type { BookDetails } from "../records/book";
import styles from "./book_detail_screen.module.css";
import { BookFact } from "./book_fact";

export interface BookArguments {
  readonly id: number;
}

/** A book: what it is about, its files to download, and others like it. */
export function BookDetailScreen({ args: { id } }: { args: BookArguments }) {
  const book = useHolder(() => new RequestHolder((signal) => new LibraryRepository().readBook(id, signal)));
  const state = useHolderState(book);
  const loadedBook = state.status === "success" ? state.data : undefined;
  const share: MenuEntry = {
    label: text("share"),
    icon: "share",
    disabled: !loadedBook,
    onSelect: () => shareBook(loadedBook!),
  };
  const copy: MenuEntry = {
    label: text("copy_text"),
    icon: "copy",
    onSelect: () => showToastMessage(text("copy_text_instruction")),
  };
  return (
    <Screen actions={<HomeMenu entries={[share]} more={[copy]} />}>
      <LoadedView holder={book} placeholder={<BookSkeleton />}>
        {(loaded) => <BookPage book={loaded} />}
      </LoadedView>
    </Screen>
  );
}

const shareBook = ({ id, name }: BookDetails) =>
  shareTextAndFiles({
    title: `${text("share_book")}${name}`,
    body: `${text("book")}، ${name}`,
    link: buildAppShareLink(`BookDetailScreen/${id}`),
  });

function BookPage({ book }: { book: BookDetails }) {
  const { id, name, cover, authors, categories, publisher, summary, files } = book;
  const related = useHolder(
    () =>
      new RequestHolder(async (signal) => {
        const query = { sort: "newest", categoryIds: categories.map((category) => category.id) } as const;
        const found = await new LibraryRepository().readBooks(query, { count: 30 }, signal);
        return found.filter((other) => other.id !== id);
      }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time that the page is opened
  useEffect(() => {
    sendAddView({ book_id: id, bookCategory_ids: categories.map((category) => category.id) });
    void related.load();
  }, [related]);
  return (
    <article className={styles.page}>
      <header className={styles.head}>
        <div className={styles.cover}>
          <BookCover cover={cover} />
        </div>
        <div className={styles.facts}>
          <Text as="h1" size={14} weight={700} color="title" lines={3}>
            {name}
          </Text>
          <Text color="secondary" lines={1}>
            {authors.join("، ")}
          </Text>
          <BookFact name={text("topic")} value={categories.map((category) => category.name).join("، ")} />
          <BookFact name={text("publications")} value={publisher?.name ?? ""} />
        </div>
      </header>
      <p className={styles.summary}>{markLatin(summary || text("no_summary"))}</p>
      <BookStrip
        state={useHolderState(related)}
        title={
          <Heading icon="folder" padding="0 22px 8px">
            {text("related_books")}
          </Heading>
        }
      />
      <div className={styles.download}>
        <GradientButton
          label={text("download_book")}
          icon="download"
          iconSize={20}
          disabled={files.length === 0}
          onPress={() => showAttachmentListSheet({ folder: "Book", files, title: text("download_book") })}
        />
      </div>
    </article>
  );
}

const BookSkeleton = () => (
  <div className={styles.page}>
    <div className={styles.head}>
      <div className={styles.cover}>
        <Skeleton ratio={5 / 7} radius={15} />
      </div>
      <div className={styles.facts}>
        <Skeleton lines={2} />
        <Skeleton height={45} radius={12} />
        <Skeleton height={45} radius={12} />
      </div>
    </div>
    <div className={styles.summary}>
      <Skeleton lines={6} />
    </div>
  </div>
);
