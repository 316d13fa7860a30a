import { type ComponentProps, useEffect } from "react";
import type { RequestHolder } from "../../core/state/request_holder";
import { text } from "../../l10n/texts";
import { useHolderState } from "../screen/use_holder";
import { Select } from "./select";

interface LoadedSelectProps
  extends Omit<
    ComponentProps<typeof Select<number>>,
    "options" | "busy" | "emptyText" | "onRefresh" | "onChange"
  > {
  options: RequestHolder<readonly { readonly id: number; readonly name: string }[]>;
  /** Given nothing when what was chosen, such as in a draft, is no longer offered. */
  onChange: (value: number | undefined) => void;
}

/** A `Select` whose options must be loaded first. It loads them itself, and again with its button after a failure. */
export function LoadedSelect({ options, ...field }: LoadedSelectProps) {
  const state = useHolderState(options);
  useEffect(() => void options.load(), [options]);
  const failed = state.status === "error";
  const found = state.status === "success" ? state.data : [];
  const { value, onChange } = field;
  const isGone = state.status === "success" && value !== undefined && !found.some(({ id }) => id === value);
  useEffect(() => {
    if (isGone) onChange(undefined);
  }, [isGone, onChange]);
  return (
    <Select
      {...field}
      options={found.map(({ id, name }) => ({ value: id, label: name }))}
      busy={state.status === "initial" || state.status === "loading"}
      emptyText={failed ? state.message : text("empty_list")}
      onRefresh={failed ? () => options.load() : undefined}
    />
  );
}
