import { text } from "../../l10n/texts";
import { HomeMenu } from "../../ui/controls/home_menu";
import { Tabs } from "../../ui/inputs/tabs";
import { Screen } from "../../ui/screen/screen";
import { CompassTab } from "./compass/compass_tab";
import { MapTab } from "./map/map_tab";

/** The direction of the Kaaba, by the phone's compass or from any place on the map. */
export const QiblaCompassScreen = () => (
  <Screen title={text("qibla")} actions={<HomeMenu />}>
    <Tabs
      locked
      inset={22}
      label={text("qibla_finder")}
      tabs={[
        { title: text("with_compass_sensor"), content: <CompassTab /> },
        { title: text("on_the_map"), content: <MapTab /> },
      ]}
    />
  </Screen>
);
