import { useEffect, useEffectEvent } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Spinner } from "../../../ui/controls/spinner";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import type { CityInCountry } from "../data/place_repository";
import { ensurePositionPermission } from "../position/ensure_position_permission";
import { locateCity } from "../position/locate_city";
import styles from "./city_picker_screen.module.css";

interface CityByPositionProps {
  onSearch: () => void;
  onFound: (city: CityInCountry) => void;
}

/** Finds the city where the phone is, and says which it is. */
export function CityByPosition({ onSearch, onFound }: CityByPositionProps) {
  const holder = useHolder(() => new RequestHolder(locateCity));
  const state = useHolderState(holder);
  const tellCity = useEffectEvent(onFound);
  useEffect(() => {
    if (state.status === "success") tellCity(state.data);
  }, [state]);
  return (
    <section className={styles.byPosition}>
      <h2 className={styles.heading}>{text("duo_location")}</h2>
      <div className={styles.search}>
        <div className={styles.outcome} role="status">
          {state.status === "loading" && <Spinner />}
          {state.status === "success" && (
            <>
              <Icon name="location" size={20} color="var(--accent-teal)" />
              <p>{describe(state.data)}</p>
            </>
          )}
          {state.status === "error" && (
            <p className={styles.error}>
              {text("error_occurred")}: {state.message}
            </p>
          )}
        </div>
        <LabelButton
          label={text("search")}
          color="var(--accent-text)"
          onPress={async () => {
            onSearch();
            if (await ensurePositionPermission()) await holder.load();
          }}
        />
      </div>
    </section>
  );
}

const describe = ({ name, provinceName, countryName }: CityInCountry): string =>
  `${text("country")} ${countryName}، ${text("province")} ${provinceName}، ${text("city")} ${name}`;
