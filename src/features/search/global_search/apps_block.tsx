import { Pressable } from "../../../ui/controls/pressable";
import { Strip } from "../../../ui/lists/strip";
import { AppFace, type HomeApp, openHomeApp } from "../../home";
import styles from "./apps_block.module.css";
import { SectionCard } from "./section_card";

/** The apps that were found, in a row. */
export function AppsBlock({ apps }: { apps: readonly HomeApp[] }) {
  return (
    <SectionCard section="apps">
      <div className={styles.apps}>
        <Strip gap={15} edge={20} fits={4}>
          {apps.map((app) => (
            <li key={app.id}>
              <Pressable className={styles.tile} radius={20} onPress={() => openHomeApp(app)}>
                <AppFace app={app} iconSize={30} />
              </Pressable>
            </li>
          ))}
        </Strip>
      </div>
    </SectionCard>
  );
}
