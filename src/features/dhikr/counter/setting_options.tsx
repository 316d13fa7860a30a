import { useHolderState } from "../../../ui/screen/use_holder";
import { CounterOptionButton } from "./counter_option_button";
import type { CounterSettings } from "./counter_settings";

interface SettingOptionsProps {
  settings: CounterSettings;
  /** Closes the menu that they stand in. */
  onClose: () => void;
}

/** The buttons for what a counter does at a tap besides counting. */
export function SettingOptions({ settings, onClose }: SettingOptionsProps) {
  const { vibrates, sounds } = useHolderState(settings);
  const toggling = (setting: "vibrates" | "sounds") => () => {
    onClose();
    settings.toggle(setting);
  };
  return (
    <>
      <CounterOptionButton
        icon="vibrate"
        label="لرزش"
        active={vibrates}
        toggles
        onPress={toggling("vibrates")}
      />
      <CounterOptionButton
        icon="volume_up"
        label="صدای شمارش"
        active={sounds}
        toggles
        onPress={toggling("sounds")}
      />
    </>
  );
}
