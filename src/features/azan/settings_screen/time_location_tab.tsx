import { useEffect } from "react";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { LocationPicker } from "../../../ui/inputs/location_picker";
import { Select } from "../../../ui/inputs/select";
import { useHolderState } from "../../../ui/screen/use_holder";
import { SettingsCard } from "../../../ui/settings/settings_card";
import { chooseCalendarCity, placesToChoose, useSelectedCity } from "../../places";
import styles from "./azan_settings.module.css";
import type { AzanSettingsHolder } from "./azan_settings_holder";

const places = placesToChoose();

const methods = [
  ["tehran", "geophysics"],
  ["qom", "dur_ak_institute"],
] as const;

/** Where the times are for, which holds at once, and how they are reckoned. */
export function TimeLocationTab({ holder }: { holder: AzanSettingsHolder }) {
  const { method } = useHolderState(holder);
  const city = useSelectedCity();
  const cityId = city?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another city fills the fields anew
  useEffect(() => holder.setLacksCity(false), [holder, cityId]);
  const choose = (chosen: { id: number } | undefined) => {
    holder.setLacksCity(!chosen);
    if (chosen) chooseCalendarCity(chosen.id).catch(showFailure);
  };
  return (
    <SettingsCard>
      <div className={styles.form}>
        <div className={styles.head}>
          <h2>{text("adhan_play_management")}</h2>
          {city && (
            <span className={styles.city}>
              <Icon name="location" size={20} color="var(--accent-teal)" />
              {text("this_city")} : {city.name}
            </span>
          )}
        </div>
        <LocationPicker source={places} cityId={cityId} onChange={choose} />
        <h2>{text("adhan_time_calculation_type")}</h2>
        <Select
          label={text("adhan_time_calculation_type_1")}
          options={methods.map(([value, label]) => ({ value, label: text(label) }))}
          value={methods.map(([value]) => value).find((value) => value === method)}
          onChange={(chosen) => holder.setMethod(chosen)}
        />
      </div>
    </SettingsCard>
  );
}
