import { pushScreenRoute } from "../../../core/navigation/navigation";
import { LabelButton } from "../../../ui/controls/label_button";
import { SectionHeader } from "../../../ui/controls/section_header";
import { Strip } from "../../../ui/lists/strip";
import { AppTile } from "../apps/app_tile";
import type { PinsHolder } from "../apps/pins_holder";
import type { AppsSection } from "../records/home_section";
import styles from "./rows.module.css";

interface AppsRowProps {
  section: AppsSection;
  /** How many of them, from the first. */
  shown: number;
  pins: PinsHolder;
}

/** A section's apps. Where there are more than fit, one shows only in part: the row goes on. */
export function AppsRow({ section, shown, pins }: AppsRowProps) {
  const showAll = (
    <LabelButton
      label="نمایش همه"
      icon="square_arrow_left_up"
      iconColor="var(--accent-teal)"
      iconAtEnd
      gap={8}
      onPress={() => pushScreenRoute("SectionAppsScreen", { section, pins })}
    />
  );
  return (
    <section className={styles.section}>
      <SectionHeader title={section.name} iconUrl={section.icon} trailing={showAll} padding="0 22px" />
      <Strip gap={15} room={10} fits={3} itemWidth={88}>
        {section.items.slice(0, shown).map((app) => (
          <li key={app.id}>
            <AppTile app={app} iconSize={38} pins={pins} />
          </li>
        ))}
      </Strip>
    </section>
  );
}
