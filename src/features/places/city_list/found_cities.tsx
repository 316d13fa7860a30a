import { typedWords } from "../../../l10n/searchable_text";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { CheckBox } from "../../../ui/inputs/check_box";
import { List } from "../../../ui/lists/list";
import { Row } from "../../../ui/lists/row";
import { useHolder } from "../../../ui/screen/use_holder";
import { findCities } from "../data/find_cities";
import { PlaceRepository } from "../data/place_repository";
import { PlacesHolder } from "../data/places_holder";
import { chooseCalendarCity, type SelectedCity } from "../data/selected_city";
import styles from "./added_cities.module.css";

/** Shorter words are in nearly every name. */
const fewestLetters = 2;

interface FoundCitiesProps {
  wanted: string;
  /** The cities that the user has already. */
  added: readonly SelectedCity[];
  /** A city was tapped, which is now the selected one. */
  onChosen: () => void;
}

/** All cities whose name holds what was typed. */
export function FoundCities({ wanted, added, onChosen }: FoundCitiesProps) {
  const holder = useHolder(() => new PlacesHolder(() => new PlaceRepository().readCitiesToSearch()));
  return (
    <LoadedView holder={holder}>
      {(cities) => {
        if (typedWords(wanted).length < fewestLetters) return null;
        const found = findCities(cities, wanted);
        if (found.length === 0) return <EmptyView message={text("no_city")} icon="location" />;
        return (
          <List
            items={found}
            itemKey={({ id }) => id}
            renderItem={({ id, name, provinceName, countryName }) => {
              const own = added.find(({ cityId }) => cityId === id);
              return (
                <Row
                  title={`${text("city")} ${name}`}
                  note={[countryName, provinceName].filter(Boolean).join("، ")}
                  padding="14px 22px"
                  trailing={
                    own ? (
                      <CheckBox checked={own.isSelected} />
                    ) : (
                      <Icon name="plus" size={20} color="var(--accent-teal)" />
                    )
                  }
                  onPress={async () => {
                    await chooseCalendarCity(id);
                    onChosen();
                  }}
                />
              );
            }}
            gap={10}
            inset={22}
            rowHeight={65}
            label={text("search_results")}
            header={<h2 className={styles.heading}>{text("search_results")}</h2>}
          />
        );
      }}
    </LoadedView>
  );
}
