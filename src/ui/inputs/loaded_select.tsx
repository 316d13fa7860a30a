import { type ComponentProps, useEffect } from "react";
import type { RequestHolder } from "../../core/state/request_holder";
import { useHolderState } from "../screen/use_holder";
import { Select } from "./select";

interface LoadedSelectProps
  extends Omit<ComponentProps<typeof Select<number>>, "options" | "busy" | "emptyText" | "onRefresh"> {
  options: RequestHolder<readonly { readonly id: number; readonly name: string }[]>;
}

/** A `Select` whose options must be loaded first. It loads them itself, and again with its button after a failure. */
export function LoadedSelect({ options, ...field }: LoadedSelectProps) {
  const state = useHolderState(options);
  useEffect(() => void options.load(), [options]);
  const failed = state.status === "error";
  const found = state.status === "success" ? state.data : [];
  return (
    <Select
      {...field}
      options={found.map(({ id, name }) => ({ value: id, label: name }))}
      busy={state.status === "initial" || state.status === "loading"}
      emptyText={failed ? state.message : undefined}
      onRefresh={failed ? () => options.load() : undefined}
    />
  );
}
