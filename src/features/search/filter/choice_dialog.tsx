import { useState } from "react";
import type { Route } from "../../../core/navigation/navigator";
import { containsText } from "../../../l10n/contains_text";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { CheckBox } from "../../../ui/inputs/check_box";
import { type Option, OptionBoxes } from "../../../ui/inputs/option_boxes";
import { SearchField } from "../../../ui/inputs/search_field";
import styles from "./choice_dialog.module.css";
import { FilterDialogCard } from "./filter_dialog_card";

interface ChoiceDialogProps<Value, Result> {
  title: string;
  options: readonly Option<Value>[];
  chosen: readonly Value[];
  isSingle?: boolean;
  /** Makes the dialog's result of what is chosen. As long as that takes, the button shows it. */
  finish: (chosen: readonly Value[]) => Result | undefined | Promise<Result | undefined>;
}

/** Lets the user choose among options. Gives nothing when the dialog is left without its button. */
export function chooseOptions<Value extends string | number, Result>(
  props: ChoiceDialogProps<Value, Result>,
): Promise<Result | undefined> {
  return showAppDialog((dialog: Route<Result>) => <ChoiceDialog {...props} dialog={dialog} />).closed;
}

function ChoiceDialog<Value extends string | number, Result>({
  title,
  options,
  chosen: chosenBefore,
  isSingle,
  finish,
  dialog,
}: ChoiceDialogProps<Value, Result> & { dialog: Route<Result> }) {
  const [chosen, setChosen] = useState(chosenBefore);
  const [wanted, setWanted] = useState("");
  const [isBusy, setBusy] = useState(false);
  const matches = containsText(wanted);
  const visible = options.filter(({ label, otherNames = null }) => matches(label) || matches(otherNames));
  const chosenCount = visible.filter(({ value }) => chosen.includes(value)).length;
  const areAllChosen = visible.length > 0 && chosenCount === visible.length;

  const toggleVisible = () => {
    const hidden = chosen.filter((value) => !visible.some((option) => option.value === value));
    setChosen(areAllChosen ? hidden : [...hidden, ...visible.map(({ value }) => value)]);
  };
  const apply = async () => {
    setBusy(true);
    try {
      const result = await finish(chosen);
      if (result !== undefined) dialog.close(result);
    } catch (error) {
      if (dialog.isOpen) showFailure(error);
    } finally {
      setBusy(false);
    }
  };

  return (
    <FilterDialogCard title={title} busy={isBusy} onApply={apply}>
      {options.length > 0 && (
        <SearchField
          flush
          emptiesOnBack
          hint="جستجو کنید..."
          delay={300}
          onChange={setWanted}
          onClear={() => setWanted("")}
        />
      )}
      {!isSingle && visible.length > 0 && (
        <CheckBox
          checked={areAllChosen || (chosenCount > 0 && "some")}
          onChange={toggleVisible}
          offFill="var(--card-surface)"
        >
          <b>{text("select_all")}</b>
        </CheckBox>
      )}
      <div className={styles.options}>
        <OptionBoxes options={visible} chosen={chosen} onChange={setChosen} isSingle={isSingle} />
        {visible.length === 0 && <EmptyView icon={null} message="هیچ مقداری برای فیلتر وجود ندارد" />}
      </div>
    </FilterDialogCard>
  );
}
