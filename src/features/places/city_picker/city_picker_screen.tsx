import { useState } from "react";
import type { UserCity } from "../../../core/session/app_user";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { LocationPicker } from "../../../ui/inputs/location_picker";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { PlaceRepository } from "../data/place_repository";
import styles from "./city_picker_screen.module.css";

export interface CityPickerArguments {
  /** The city that is chosen when the screen opens. */
  readonly city?: UserCity;
  readonly confirmLabel: string;
}

const places = new PlaceRepository();

/** Lets the user choose a city by its country and province, and closes with it. */
export function CityPickerScreen({ args }: { args: CityPickerArguments }) {
  const route = useRoute<UserCity>();
  const [city, setCity] = useState(args.city);
  // The places may have to be fetched first. Once the countries are there, the rest is.
  const countries = useHolder(() => new RequestHolder(() => places.readCountries()));

  return (
    <Screen title={text("select_city")}>
      <LoadedView holder={countries} errorMessage={text("an_error_occurred_while_fetching_the_cities")}>
        {() => (
          <div className={styles.page}>
            <LocationPicker source={places} cityId={args.city?.id} onChange={setCity} />
            <GradientButton label={args.confirmLabel} disabled={!city} onPress={() => route.close(city)} />
          </div>
        )}
      </LoadedView>
    </Screen>
  );
}
