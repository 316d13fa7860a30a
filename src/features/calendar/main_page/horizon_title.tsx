import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { openTarget } from "../../../ui/screen/open_target";
import { useSelectedCity } from "../../places";
import styles from "./horizon_title.module.css";

/** The city that the page's times hold for. A tap leads to the others. */
export function HorizonTitle() {
  const city = useSelectedCity();
  return (
    <h1 className={styles.title}>
      {city && (
        <Pressable
          className={styles.city}
          radius={12}
          onPress={() => openTarget({ screen: "CalendarCityScreen" })}
        >
          <span className={styles.label}>{text("location")}</span> <strong>{city.name}</strong>
          <Icon name="arrow_down" size={14} />
        </Pressable>
      )}
    </h1>
  );
}
