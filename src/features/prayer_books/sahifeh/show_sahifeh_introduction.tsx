import { useState } from "react";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { CheckBox } from "../../../ui/inputs/check_box";
import { useRoute } from "../../../ui/screen/route_context";
import styles from "./show_sahifeh_introduction.module.css";

const hiddenKey = "sahife_dialog";

/** Says what the two editions of the Sahifa are, until the user doesn't want to see it again. Ends when it has closed. */
export async function showSahifehIntroduction(): Promise<void> {
  if (serviceRegistry.get(SettingsStore).readFlag(hiddenKey)) return;
  await showAppDialog(() => <SahifehIntroduction />, { duration: 250 }).closed;
}

const points = [
  ["error", "introduction_sahife"],
  ["grid_2", "comprehensive_sahife"],
  ["grid", "complete_sahife"],
] as const;

function SahifehIntroduction() {
  const dialog = useRoute();
  const [isHidden, setHidden] = useState(false);
  return (
    <TitledDialog
      icon={null}
      title={text("sahifa_al_sajjadiya")}
      actionLabel={text("understood")}
      onAction={async () => {
        if (isHidden) await serviceRegistry.get(SettingsStore).write(hiddenKey, true);
        dialog.close();
      }}
    >
      <div className={styles.points}>
        {points.map(([icon, key]) => (
          <div key={key} className={styles.point}>
            <Icon name={icon} size={22} color="var(--accent-teal)" />
            <p>{text(key)}</p>
          </div>
        ))}
        <CheckBox checked={isHidden} onChange={setHidden}>
          {text("dont_show_again")}
        </CheckBox>
      </div>
    </TitledDialog>
  );
}
