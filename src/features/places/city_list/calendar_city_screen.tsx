import { useState } from "react";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { SearchField } from "../../../ui/inputs/search_field";
import { ListPage } from "../../../ui/lists/list_page";
import { SelectionBar } from "../../../ui/lists/selection_bar";
import { useSelection } from "../../../ui/lists/use_selection";
import { useBackGuard } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { PlacesHolder } from "../data/places_holder";
import { deleteCalendarCities, listAddedCities } from "../data/selected_city";
import { AddedCities } from "./added_cities";
import { FoundCities } from "./found_cities";

/** The cities that the user keeps. The times of the selected one are those that the app shows. */
export function CalendarCityScreen() {
  const holder = useHolder(() => new PlacesHolder(listAddedCities));
  const state = useHolderState(holder);
  const cities = state.status === "success" ? state.data : [];

  const [wanted, setWanted] = useState("");
  const stopSearching = () => setWanted("");
  useBackGuard(wanted !== "", stopSearching);

  const selection = useSelection<number>();
  const isSelecting = useHolderState(selection) !== undefined;
  const search = (name: string) => {
    // What is picked would be deleted unseen.
    selection.end();
    setWanted(name);
  };
  const remove = async (ids: readonly number[]) => {
    await deleteCalendarCities(ids);
    selection.end();
    await holder.load();
  };
  return (
    <Screen
      title={text("select_city")}
      actions={
        cities.length > 1 &&
        !wanted &&
        !isSelecting && (
          <IconButton icon="delete" size={20} label={text("delete")} onPress={() => selection.select()} />
        )
      }
    >
      <ListPage
        head={
          <SearchField flush emptiesOnBack hint={text("city_name")} text={wanted} onTextChange={search} />
        }
      >
        {wanted ? (
          <FoundCities wanted={wanted} added={cities} onChosen={stopSearching} />
        ) : (
          <LoadedView holder={holder}>
            {() => <AddedCities cities={cities} selection={selection} />}
          </LoadedView>
        )}
      </ListPage>
      <SelectionBar
        selection={selection}
        all={cities.filter(({ isSelected }) => !isSelected).map(({ id }) => id)}
        onAction={remove}
      />
    </Screen>
  );
}
