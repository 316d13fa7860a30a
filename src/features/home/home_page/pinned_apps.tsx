import { pushScreenRoute } from "../../../core/navigation/navigation";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Text } from "../../../ui/controls/text";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { Strip } from "../../../ui/lists/strip";
import { useHolderState } from "../../../ui/screen/use_holder";
import { AppTile } from "../apps/app_tile";
import type { PinsHolder } from "../apps/pins_holder";
import styles from "./pinned_apps.module.css";
import rows from "./rows.module.css";

/** The user's own row of apps, with the way to its editor. */
export function PinnedApps({ pins }: { pins: PinsHolder }) {
  const { pins: apps } = useHolderState(pins);
  if (apps.length === 0) return null;
  return (
    <section className={`${rows.section} ${styles.section}`}>
      <div className={styles.header}>
        <Icon name="pin_circle" size={28} color="var(--accent-teal)" />
        <Text as="h2" size={15} weight={900} color="title">
          پین شده
        </Text>
        <LabelButton
          label="ویرایش لیست"
          icon="library_2"
          iconColor="var(--accent-teal)"
          iconAtEnd
          gap={8}
          onPress={() => runIfLoggedIn(() => pushScreenRoute("PinEditorScreen", { pins }))}
        />
      </div>
      <div className={styles.card}>
        <Strip gap={15} edge={15} room={10} fits={4} itemWidth={60}>
          {apps.map((app) => (
            <li key={app.id}>
              <AppTile app={app} iconSize={28} pins={pins} flat />
            </li>
          ))}
        </Strip>
      </div>
    </section>
  );
}
