import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { isCompassAvailable } from "../../../platform/compass/compass";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { useHolder } from "../../../ui/screen/use_holder";
import { QiblaCompass } from "./qibla_compass";

/** The compass, on a phone that has one. */
export function CompassTab() {
  const holder = useHolder(() => new RequestHolder(isCompassAvailable));
  return (
    <LoadedView holder={holder}>
      {(isAvailable) =>
        isAvailable ? <QiblaCompass /> : <EmptyView message={text("no_compass")} icon="error" iconSize={40} />
      }
    </LoadedView>
  );
}
