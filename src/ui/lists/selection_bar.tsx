import { text } from "../../l10n/texts";
import type { IconName } from "../controls/icon";
import { SlideAwayBar } from "../controls/slide_away_bar";
import { StackedCard } from "../controls/stacked_card";
import { ToolButton } from "../controls/tool_button";
import { useHolderState } from "../screen/use_holder";
import type { Selection } from "./selection";

interface SelectionBarProps<Key> {
  selection: Selection<Key>;
  /** Everything that can be picked. */
  all: readonly Key[];
  /** What is done with the picked ones, after a question. */
  onAction: (picked: readonly Key[]) => unknown;
  /** Lets the same tool that picks all put all back. */
  putsBack?: boolean;
  label?: string;
  icon?: IconName;
  /** Where the usual "cancel" could be taken for what is done with the picked ones, such as to withdraw. */
  cancelLabel?: string;
}

/** What can be done with a selection; in sight as long as there is one. */
export function SelectionBar<Key>({
  selection,
  all,
  onAction,
  putsBack,
  label = text("delete"),
  icon = "delete",
  cancelLabel = text("cancel"),
}: SelectionBarProps<Key>) {
  const picked = useHolderState(selection);
  const count = picked?.length ?? 0;
  const areAllPicked = count === all.length;
  return (
    <SlideAwayBar shown={picked !== undefined}>
      <StackedCard>
        <ToolButton icon={icon} label={label} disabled={count === 0} onPress={() => onAction(picked!)} />
        <ToolButton
          icon="tick"
          label={text("selectAll")}
          disabled={areAllPicked && !putsBack}
          onPress={() => selection.select(areAllPicked ? [] : all)}
        />
        <ToolButton icon="cross_circle" label={cancelLabel} onPress={() => selection.end()} />
      </StackedCard>
    </SlideAwayBar>
  );
}
