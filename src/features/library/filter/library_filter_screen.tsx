import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { LoadedSelect } from "../../../ui/inputs/loaded_select";
import { ResultCountBar } from "../../../ui/lists/result_count_bar";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { type BookFilterKind, LibraryRepository } from "../library_repository";
import styles from "./library_filter_screen.module.css";

type Choices = Readonly<Partial<Record<BookFilterKind, number>>>;

/** Lets the user choose an author, a publisher and a category. */
export function LibraryFilterScreen() {
  const [choices, setChoices] = useState<Choices>({});
  const hasChoice = Object.values(choices).some((id) => id !== undefined);
  const { author, publisher, category } = choices;
  const show = () =>
    pushScreenRoute("LibraryFilterResultsScreen", {
      sort: "newest",
      authorId: author,
      publisherId: publisher,
      categoryIds: category === undefined ? undefined : [category],
    });
  const picker = (kind: BookFilterKind, label: string) => (
    <GroupPicker
      kind={kind}
      label={label}
      value={choices[kind]}
      onChange={(id) => setChoices({ ...choices, [kind]: id })}
    />
  );
  return (
    <Screen
      title={text("filter_content")}
      actions={
        hasChoice && (
          <IconButton icon="delete" size={20} label={text("clear_all")} onPress={() => setChoices({})} />
        )
      }
      footer={<ResultCountBar disabled={!hasChoice} onFilter={show} />}
    >
      <div className={styles.page}>
        {picker("author", text("author"))}
        {picker("publisher", text("publisher"))}
        {picker("category", text("book_category"))}
      </div>
    </Screen>
  );
}

interface GroupPickerProps {
  kind: BookFilterKind;
  label: string;
  value: number | undefined;
  onChange: (id: number | undefined) => void;
}

function GroupPicker({ kind, ...field }: GroupPickerProps) {
  const groups = useHolder(
    () => new RequestHolder((signal) => new LibraryRepository().readGroups(kind, signal)),
  );
  return (
    <LoadedSelect
      look="beside"
      hint={text("category_names")}
      fill="var(--card-surface)"
      options={groups}
      {...field}
    />
  );
}
