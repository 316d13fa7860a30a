import type { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/texts";

interface Named {
  readonly id: number;
  readonly name: string;
}

interface FilterGroup extends Named {
  readonly items: readonly Named[];
}

/** A part of the contents with what it can be filtered by. */
export interface FilterSet extends Named {
  readonly groups: readonly FilterGroup[];
}

/** Groups without items are left out, sets without groups are not. */
export function readFilterSet(json: JsonRecord): FilterSet | undefined {
  const set = readNamed(json);
  return set && { ...set, groups: json.records("filters", readFilterGroup) };
}

function readFilterGroup(json: JsonRecord): FilterGroup | undefined {
  const group = readNamed(json);
  const items = json.records("filterItems", readNamed);
  return group && items.length > 0 ? { ...group, items } : undefined;
}

function readNamed(json: JsonRecord): Named | undefined {
  const id = json.integer("id");
  return id === undefined ? undefined : { id, name: json.filledText("name") ?? text("no_translate") };
}
