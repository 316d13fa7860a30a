import { magvar } from "magvar";
import { type ReactNode, useEffect } from "react";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { LoadingIcon } from "../../../ui/feedback/loading_view";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ensurePositionPermission } from "../../places";
import { qiblaDirection } from "../qibla_direction";
import { CompassFace } from "./compass_face";
import { CompassHolder } from "./compass_holder";
import { PositionHolder } from "./position_holder";
import styles from "./qibla_compass.module.css";

/** The compass with the way to the Kaaba, and what makes it exact. */
export function QiblaCompass() {
  const holder = useHolder(() => new PositionHolder());
  const position = useHolderState(holder);
  useEffect(() => {
    void ensurePositionPermission().then(() => holder.open());
  }, [holder]);
  const findAnew = async () => {
    await ensurePositionPermission();
    await holder.find();
  };
  return (
    <div className={styles.page}>
      <section className={styles.guide}>
        <h2 className={styles.title}>
          {text("qibla_finder_guide")}
          <Icon name="error" size={18} />
        </h2>
        <p>{text("compass_notice")}</p>
      </section>
      <div className={styles.compass}>
        {position.status === "success" ? (
          <Turning variation={magvar(position.data.latitude, position.data.longitude)}>
            <CompassFace direction={qiblaDirection(position.data)} />
          </Turning>
        ) : position.status === "error" ? (
          <p role="alert">{position.message}</p>
        ) : (
          <LoadingIcon size={55} />
        )}
      </div>
      <GradientButton label={text("compass_settings")} onPress={findAnew} />
    </div>
  );
}

/** Keeps its content facing true north. `variation` is how far east of it the compass points, in degrees. */
function Turning({ variation, children }: { variation: number; children: ReactNode }) {
  const turned = useHolderState(useHolder(() => new CompassHolder()));
  return (
    <div className={styles.turning} style={{ rotate: `${-turned - variation}deg` }}>
      {children}
    </div>
  );
}
