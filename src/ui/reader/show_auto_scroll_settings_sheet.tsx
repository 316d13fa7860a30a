import { useState } from "react";
import { text } from "../../l10n/texts";
import { Text } from "../controls/text";
import { showAppDialog } from "../feedback/show_dialog";
import { TitledDialog } from "../feedback/titled_dialog";
import { CheckBox } from "../inputs/check_box";
import { useRoute } from "../screen/route_context";
import { readAutoScrollSpeed, writeAutoScrollSpeed } from "./auto_scroll_speed";
import { AutoScrollSpeedField } from "./auto_scroll_speed_field";
import styles from "./reader_settings.module.css";
import type { ReadingHolder } from "./reading_holder";

/** Lets the user start and stop the scrolling of a text, and say how fast it is. The text stands still meanwhile. */
export function showAutoScrollSettingsSheet(reading: ReadingHolder): void {
  const { autoScrolls } = reading.state;
  showAppDialog(() => <AutoScrollSettingsSheet reading={reading} autoScrolls={autoScrolls} />);
  reading.stopAutoScroll();
}

function AutoScrollSettingsSheet({ reading, autoScrolls }: { reading: ReadingHolder; autoScrolls: boolean }) {
  const dialog = useRoute();
  const [isEnabled, setEnabled] = useState(autoScrolls);
  const [speed, setSpeed] = useState(readAutoScrollSpeed);
  return (
    <TitledDialog
      title={text("auto_scroll")}
      actionLabel={text("confrimSave")}
      onAction={async () => {
        dialog.close();
        const isStored = writeAutoScrollSpeed(speed);
        if (isEnabled) reading.startAutoScroll();
        await isStored;
      }}
    >
      <div className={styles.section}>
        <CheckBox checked={isEnabled} onChange={setEnabled}>
          {text(isEnabled ? "enabled" : "disabled")}
        </CheckBox>
        <Text color="body" align="justify">
          {text("enable_scroll")}
        </Text>
        <AutoScrollSpeedField
          label={text("scroll_speed")}
          speed={speed}
          onChange={(speed) => {
            setSpeed(speed);
            setEnabled(true);
          }}
        />
      </div>
    </TitledDialog>
  );
}
