import { magvar } from "magvar";
import { type ReactNode, useEffect } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { LoadingIcon } from "../../../ui/feedback/loading_view";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ensurePositionPermission } from "../../places";
import { findPosition, lastPosition } from "../find_position";
import { qiblaDirection } from "../qibla_direction";
import { CompassFace } from "./compass_face";
import { CompassHolder } from "./compass_holder";
import styles from "./qibla_compass.module.css";

async function askForPosition() {
  await ensurePositionPermission();
  return findPosition();
}

/**
 * The compass with the way to the Kaaba, and what makes it exact. It points from where the phone was last until it is
 * known where that is now.
 */
export function QiblaCompass() {
  const holder = useHolder(() => new RequestHolder(askForPosition));
  const found = useHolderState(holder);
  useEffect(() => void holder.load(), [holder]);
  const position = found.status === "success" ? found.data : lastPosition();
  const failure = found.status === "error" && <span role="alert">{found.message} </span>;
  return (
    <div className={styles.page}>
      <section className={styles.guide}>
        <h2 className={styles.title}>
          {text("qibla_finder_guide")}
          <Icon name="error" size={18} />
        </h2>
        {position && found.status !== "success" ? (
          <p>
            {failure}
            {text("last_place_notice")}
          </p>
        ) : (
          <p>{text("compass_notice")}</p>
        )}
      </section>
      <div className={styles.compass}>
        {position ? (
          <Turning variation={magvar(position.latitude, position.longitude)}>
            <CompassFace direction={qiblaDirection(position)} />
          </Turning>
        ) : (
          failure || <LoadingIcon size={55} />
        )}
      </div>
      <GradientButton
        label={text("compass_settings")}
        busy={position && found.status === "loading"}
        onPress={() => holder.load()}
      />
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
