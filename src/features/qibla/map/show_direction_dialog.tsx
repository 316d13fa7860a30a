import { text } from "../../../l10n/texts";
import type { Position } from "../../../platform/position/position";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { CompassFace } from "../compass/compass_face";
import { isAtKaaba, qiblaDirection } from "../qibla_direction";
import styles from "./qibla_map.module.css";

/** Lays a compass over the map, which has its north up, with the way to the Kaaba from a place. */
export function showDirectionDialog(place: Position): void {
  const direction = isAtKaaba(place) ? undefined : qiblaDirection(place);
  showAppDialog(
    () => (
      <div className={styles.direction} role="dialog" aria-label={text("qibla")} tabIndex={-1}>
        <CompassFace direction={direction} />
        {direction === undefined && <span className={styles.here}>{text("qibla")}</span>}
      </div>
    ),
    { barrier: "transparent" },
  );
}
