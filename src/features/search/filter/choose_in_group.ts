import { showToastMessage } from "../../../ui/feedback/toast";
import type { FilterGroup } from "../records/search_filter";
import { chooseOptions } from "./choice_dialog";
import { choosePages } from "./choose_pages";

/** Lets the user change what is chosen in a group. */
export function chooseInGroup(group: FilterGroup): Promise<FilterGroup | undefined> {
  if (group.isRange) return choosePages(group);
  const { title, options, chosen, isSingle } = group;
  return chooseOptions({
    title,
    options,
    chosen,
    isSingle,
    finish: (changed) => {
      if (changed.length > 0) return { ...group, chosen: changed };
      showToastMessage("فیلتر نمی‌تواند خالی باشد.");
      return undefined;
    },
  });
}
