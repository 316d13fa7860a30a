import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { CreateButton } from "../../../ui/controls/create_button";
import { Disabled } from "../../../ui/controls/disabled";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { CheckBox } from "../../../ui/inputs/check_box";
import { List } from "../../../ui/lists/list";
import { Row } from "../../../ui/lists/row";
import type { Selection } from "../../../ui/lists/selection";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import { chooseCalendarCity, type SelectedCity, selectCalendarCityByRowId } from "../data/selected_city";
import styles from "./added_cities.module.css";

interface AddedCitiesProps {
  cities: readonly SelectedCity[];
  /** Of the rows to delete. The selected city can't be among them. */
  selection: Selection<number>;
}

/** The user's cities. A tap selects one and closes the screen. */
export function AddedCities({ cities, selection }: AddedCitiesProps) {
  const route = useRoute();
  const picked = useHolderState(selection);
  const press = async ({ id, isSelected }: SelectedCity) => {
    if (isSelected) return;
    if (picked) {
      selection.toggle(id);
      return;
    }
    await selectCalendarCityByRowId(id);
    route.close();
  };
  const add = async () => {
    const city = await pushScreenRoute("CityPickerScreen", { byPosition: true });
    if (city) await chooseCalendarCity(city.id);
  };
  const addButton = !picked && <CreateButton label={text("add_city")} onPress={add} />;
  if (cities.length === 0) {
    return (
      <>
        <EmptyView message={text("no_add_city")} icon="location" />
        {addButton}
      </>
    );
  }
  return (
    <>
      <List
        items={cities}
        itemKey={({ id }) => id}
        renderItem={(row) => {
          const isOn = row.isSelected || (picked?.includes(row.id) ?? false);
          return (
            <Row
              title={row.city.name}
              padding="18px 22px"
              checked={isOn}
              trailing={
                <Disabled when={row.isSelected && picked !== undefined}>
                  <CheckBox checked={isOn} />
                </Disabled>
              }
              onPress={() => press(row)}
              onLongPress={() => {
                if (!picked) selection.select(row.isSelected ? [] : [row.id]);
              }}
            />
          );
        }}
        gap={10}
        inset={22}
        rowHeight={60}
        label={text("added_city")}
        header={<h2 className={styles.heading}>{text("added_city")}</h2>}
      />
      {addButton}
    </>
  );
}
