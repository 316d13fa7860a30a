import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { LabelButton } from "../../../ui/controls/label_button";
import { useSelectedCity } from "../data/use_selected_city";

/** Names the city whose times the app shows and rings. A tap leads to the others. */
export function HorizonButton() {
  const city = useSelectedCity();
  return (
    <LabelButton
      icon="location"
      iconColor="var(--selection-blue)"
      color="var(--title-text)"
      padding="9px"
      label={city ? `${text("to_horizon_1")} ${city.name}` : text("select_city")}
      onPress={() => pushScreenRoute("CalendarCityScreen")}
    />
  );
}
