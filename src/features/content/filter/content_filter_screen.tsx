import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { IconButton } from "../../../ui/controls/icon_button";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { CheckBox } from "../../../ui/inputs/check_box";
import { Select } from "../../../ui/inputs/select";
import { ResultCountBar } from "../../../ui/lists/result_count_bar";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ContentRepository } from "../content_repository";
import type { FilterSet } from "../records/filter_set";
import { ContentFilterHolder } from "./content_filter_holder";
import styles from "./content_filter_screen.module.css";

/** Lets the user tick what the contents shall be about, says how many there are, and leads to them. */
export function ContentFilterScreen() {
  const sets = useHolder(() => new RequestHolder(() => new ContentRepository().readFilterSets()));
  const holder = useHolder(() => new ContentFilterHolder());
  const { itemIds, count } = useHolderState(holder);
  const [chosenSet, setChosenSet] = useState<FilterSet>();

  const apply = () => {
    if (itemIds.length === 0) return showToastMessage(text("no_filter_set"));
    // The section on show says nothing about items that were ticked in another, and the count leaves it out too.
    return pushScreenRoute("FilteredContentsScreen", { filterItemIds: itemIds });
  };

  return (
    <Screen
      title={text("filter_content")}
      actions={
        itemIds.length > 0 && (
          <IconButton icon="delete" size={20} label={text("clear_all")} onPress={() => holder.clear()} />
        )
      }
      footer={
        <ResultCountBar
          count={count.status === "success" ? count.data : undefined}
          loading={count.status === "loading"}
          onFilter={apply}
        />
      }
    >
      <LoadedView holder={sets}>
        {(loaded) =>
          loaded.length === 0 ? (
            <EmptyView message={text("not_fount_filtered_item")} />
          ) : (
            <div className={styles.page}>
              <Select
                label={text("select_content_section")}
                options={loaded.map((set) => ({ value: set, label: set.name }))}
                value={chosenSet}
                onChange={setChosenSet}
                fill="var(--card-surface)"
              />
              {chosenSet?.groups.length === 0 && <EmptyView message={text("no_category_found")} />}
              {chosenSet && (
                <FilterGroups
                  key={chosenSet.id}
                  set={chosenSet}
                  itemIds={itemIds}
                  onToggle={(itemId) => holder.toggle(itemId)}
                />
              )}
            </div>
          )
        }
      </LoadedView>
    </Screen>
  );
}

interface FilterGroupsProps {
  set: FilterSet;
  itemIds: readonly number[];
  onToggle: (itemId: number) => void;
}

/** The groups of a set, one of which is open at a time. */
function FilterGroups({ set: { groups }, itemIds, onToggle }: FilterGroupsProps) {
  const [openId, setOpenId] = useState(
    groups.find(({ items }) => items.some(({ id }) => itemIds.includes(id)))?.id,
  );
  return groups.map(({ id, name, items }) => (
    <section key={id}>
      <Row
        title={name}
        icon="folder"
        iconColor="var(--accent-teal)"
        trailing={
          <>
            {items.length} {text("group_of_categories")}
            <Chevron open={id === openId} size={18} />
          </>
        }
        background={id === openId ? "color-mix(in srgb, var(--accent-teal) 20%, transparent)" : undefined}
        expanded={id === openId}
        onPress={() => setOpenId(id === openId ? undefined : id)}
      />
      <Collapse open={id === openId} duration={300} inCard>
        <div className={styles.items}>
          {items.map((item) => (
            <CheckBox
              key={item.id}
              checked={itemIds.includes(item.id)}
              onChange={() => onToggle(item.id)}
              offFill="var(--card-surface)"
            >
              {item.name}
            </CheckBox>
          ))}
        </div>
      </Collapse>
    </section>
  ));
}
