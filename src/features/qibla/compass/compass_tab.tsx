import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { findCompass } from "../../../platform/compass/compass";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { useHolder } from "../../../ui/screen/use_holder";
import { QiblaCompass } from "./qibla_compass";
import styles from "./qibla_compass.module.css";

/** The compass, on a phone that has one. */
export function CompassTab() {
  const holder = useHolder(() => new RequestHolder(findCompass));
  return (
    <LoadedView holder={holder}>
      {(compass) =>
        compass === "ready" ? (
          <QiblaCompass />
        ) : compass === "missing" ? (
          <EmptyView message={text("no_compass")} icon="error" iconSize={40} />
        ) : compass === "refused" ? (
          <EmptyView
            icon="location"
            message="به برنامه اجازه نداده‌اید از قطب‌نمای گوشی استفاده کند. برای اجازه دادن، برنامه را ببندید و دوباره باز کنید."
          />
        ) : (
          <div className={styles.page}>
            <EmptyView
              icon="location"
              message="برای نمایش جهت قبله، به برنامه اجازه دهید از قطب‌نمای گوشی استفاده کند."
            />
            <GradientButton label="فعال‌سازی قطب‌نما" onPress={() => holder.load()} />
          </div>
        )
      }
    </LoadedView>
  );
}
