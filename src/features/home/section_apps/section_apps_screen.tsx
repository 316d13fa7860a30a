import { Screen } from "../../../ui/screen/screen";
import { AppTile } from "../apps/app_tile";
import type { PinsHolder } from "../apps/pins_holder";
import type { AppsSection } from "../records/home_section";
import styles from "./section_apps_screen.module.css";

export interface SectionAppsArguments {
  readonly section: AppsSection;
  readonly pins: PinsHolder;
}

/** All apps of one section. */
export function SectionAppsScreen({ args: { section, pins } }: { args: SectionAppsArguments }) {
  return (
    <Screen title={section.name}>
      <ul className={styles.apps}>
        {section.items.map((app) => (
          <li key={app.id}>
            <AppTile app={app} iconSize={40} pins={pins} />
          </li>
        ))}
      </ul>
    </Screen>
  );
}
