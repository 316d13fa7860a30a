import { useEffect, useState } from "react";
import type { UserCity } from "../../../core/session/app_user";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { ErrorView } from "../../../ui/feedback/error_view";
import { LoadingView } from "../../../ui/feedback/loading_view";
import { LocationPicker } from "../../../ui/inputs/location_picker";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CityPickerHolder } from "./city_picker_holder";
import styles from "./city_picker_screen.module.css";

export interface CityPickerArguments {
  /** The city that is chosen when the screen opens. */
  readonly city?: UserCity;
  readonly confirmLabel: string;
}

/** Lets the user choose a city by its country and province, and closes with it. */
export function CityPickerScreen({ args }: { args: CityPickerArguments }) {
  const route = useRoute<UserCity>();
  const holder = useHolder(() => new CityPickerHolder());
  const { status } = useHolderState(holder);
  const [city, setCity] = useState(args.city);
  useEffect(() => void holder.load(), [holder]);

  return (
    <Screen title={text("select_city")}>
      {status === "error" ? (
        <ErrorView
          message={text("an_error_occurred_while_fetching_the_cities")}
          onRetry={() => holder.load()}
        />
      ) : status === "success" ? (
        <div className={styles.page}>
          <LocationPicker source={holder.places} cityId={args.city?.id} onChange={setCity} />
          <GradientButton label={args.confirmLabel} disabled={!city} onPress={() => route.close(city)} />
        </div>
      ) : (
        <LoadingView />
      )}
    </Screen>
  );
}
