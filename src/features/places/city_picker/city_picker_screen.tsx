import { useRef, useState } from "react";
import type { UserCity } from "../../../core/session/app_user";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { LocationPicker } from "../../../ui/inputs/location_picker";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { loadCountries } from "../data/load_countries";
import { PlaceRepository } from "../data/place_repository";
import { CityByPosition } from "./city_by_position";
import styles from "./city_picker_screen.module.css";

export interface CityPickerArguments {
  /** The city that is chosen when the screen opens. */
  readonly city?: UserCity;
  /** "Add city", as is the button's, when left out. */
  readonly title?: string;
  readonly confirmLabel?: string;
  /** Offers the city where the phone is. */
  readonly byPosition?: boolean;
}

const places = new PlaceRepository();

/** Lets the user choose a city by its country and province, and closes with it. */
export function CityPickerScreen({ args }: { args: CityPickerArguments }) {
  const { title = text("add_city"), confirmLabel = text("add"), byPosition } = args;
  const route = useRoute<UserCity>();
  const [city, setCity] = useState(args.city);
  const [shown, setShown] = useState({ city: args.city, round: 0 });
  const countries = useHolder(() => new RequestHolder(loadCountries));
  // What the user chooses while the phone still looks for its place stays.
  const hasChosenSince = useRef(false);
  const choose = (chosen: UserCity | undefined) => {
    hasChosenSince.current = true;
    setCity(chosen);
  };
  const showFound = (found: UserCity) => {
    if (hasChosenSince.current) return;
    setShown({ city: found, round: shown.round + 1 });
    setCity(found);
  };
  return (
    <Screen title={title}>
      <LoadedView holder={countries} errorMessage={text("an_error_occurred_while_fetching_the_cities")}>
        {() => (
          <div className={styles.page}>
            <div className={styles.ways}>
              {/* A city that was found may have brought its country along: the fields read all anew. */}
              <LocationPicker key={shown.round} source={places} cityId={shown.city?.id} onChange={choose} />
              {byPosition && (
                <CityByPosition
                  onSearch={() => {
                    hasChosenSince.current = false;
                  }}
                  onFound={showFound}
                />
              )}
            </div>
            <GradientButton label={confirmLabel} disabled={!city} onPress={() => route.close(city)} />
          </div>
        )}
      </LoadedView>
    </Screen>
  );
}
