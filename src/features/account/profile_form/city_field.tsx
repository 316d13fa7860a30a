import { pushScreenRoute } from "../../../core/navigation/navigation";
import type { UserCity } from "../../../core/session/app_user";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { TextField } from "../../../ui/inputs/text_field";
import styles from "./city_field.module.css";

interface CityFieldProps {
  value: UserCity | undefined;
  onChange: (value: UserCity) => void;
  /** Of the button that takes the chosen city. */
  confirmLabel: string;
}

/** The city in a form. A tap opens the choice. */
export function CityField({ value: city, onChange, confirmLabel }: CityFieldProps) {
  const choose = async () => {
    const chosen = await pushScreenRoute("CityPickerScreen", {
      city,
      title: text("select_city"),
      confirmLabel,
    });
    if (chosen) onChange(chosen);
  };
  return (
    <div className={styles.field}>
      <div inert>
        <TextField
          label={text(city ? "your_city" : "select_city")}
          value={city?.name ?? ""}
          onChange={() => {}}
          readOnly
          suffix={<Icon name="arrow_left" size={14} color="var(--icon-grey)" />}
        />
      </div>
      <Pressable
        cover
        radius={20}
        aria-label={city ? `${text("your_city")}: ${city.name}` : text("select_city")}
        onPress={choose}
      />
    </div>
  );
}
