import { useState } from "react";
import type { Route } from "../../../core/navigation/navigator";
import { Text } from "../../../ui/controls/text";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { scrollToMessage } from "../../../ui/inputs/scroll_to_message";
import { TextField } from "../../../ui/inputs/text_field";
import type { FilterGroup } from "../records/search_filter";
import styles from "./choose_pages.module.css";
import { FilterDialogCard } from "./filter_dialog_card";

/** Lets the user choose the pages of the Quran from one to another. */
export function choosePages(group: FilterGroup): Promise<FilterGroup | undefined> {
  return showAppDialog((dialog: Route<FilterGroup>) => <PagesDialog group={group} dialog={dialog} />).closed;
}

function PagesDialog({ group, dialog }: { group: FilterGroup; dialog: Route<FilterGroup> }) {
  const { title, options, chosen } = group;
  const [typedFirst, setFirst] = useState(String(chosen[0]));
  const [typedLast, setLast] = useState(String(chosen.at(-1)));
  const [error, setError] = useState("");
  // An emptied field keeps its number.
  const [first, last] = [Number(typedFirst || chosen[0]), Number(typedLast || chosen.at(-1))];

  const apply = () => {
    const wrong = findError(first, last, options.length);
    setError(wrong ?? "");
    if (wrong) return;
    const pages = options.map(({ value }) => value).slice(first - 1, last);
    dialog.close({ ...group, chosen: pages });
  };
  const shared = { digits: true, maxLength: 3, onSubmit: apply };
  return (
    <FilterDialogCard title={title} onApply={apply}>
      <div className={styles.pages}>
        <TextField
          {...shared}
          label="از"
          value={typedFirst}
          onChange={setFirst}
          onBlur={() => setFirst(String(first))}
        />
        <TextField
          {...shared}
          label="تا"
          value={typedLast}
          onChange={setLast}
          onBlur={() => setLast(String(last))}
        />
      </div>
      <Text>تعداد صفحات کل قرآن {options.length} است.</Text>
      {error && (
        <div ref={scrollToMessage} role="alert">
          <Text color="var(--error-text)">{error}</Text>
        </div>
      )}
    </FilterDialogCard>
  );
}

function findError(first: number, last: number, count: number): string | undefined {
  if (last < first) return "صفحهٔ شروع نمی‌تواند از صفحهٔ پایان بزرگ‌تر باشد.";
  if (last > count) return "صفحهٔ پایان از تعداد صفحات قرآن بیشتر است.";
  return first < 1 ? "عدد کمتر از 1 معتبر نیست." : undefined;
}
