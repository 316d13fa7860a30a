import type { ReactNode } from "react";
import { text } from "../../l10n/texts";
import { type Tab, Tabs } from "../../ui/inputs/tabs";
import { type ContentKind, contentKinds } from "./records/content_kind";

/** Undefined for the tab of all contents. */
export type TabKind = ContentKind | undefined;

export const tabKinds: readonly TabKind[] = [undefined, ...contentKinds];

interface ContentTabsProps {
  /** The tabs of the kinds are counted as `tabKinds`, the others after them. */
  selected: number;
  onSelect: (place: number) => void;
  renderKind: (kind: TabKind, place: number) => ReactNode;
  others?: readonly Tab[];
}

/** A tab for all contents and one for each kind. They are drawn when they are first opened. */
export function ContentTabs({ selected, onSelect, renderKind, others = [] }: ContentTabsProps) {
  const kinds = tabKinds.map((kind, place) => ({
    title: text(kind?.name ?? "all"),
    icon: kind?.icon ?? "star",
    content: renderKind(kind, place),
  }));
  return (
    <Tabs
      look="strip"
      inset={22}
      label={text("content")}
      selected={selected}
      onSelect={onSelect}
      tabs={[...kinds, ...others]}
    />
  );
}
