import { useEffect } from "react";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import type { City } from "./city";
import { SelectedCityHolder } from "./selected_city_holder";

/** The city whose times the app shows and rings, as soon as it is known. */
export function useSelectedCity(): City | undefined {
  const holder = useHolder(() => new SelectedCityHolder());
  useEffect(() => void holder.load(), [holder]);
  const selected = useHolderState(holder);
  return selected.status === "success" ? selected.data : undefined;
}
