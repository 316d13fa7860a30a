import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { bookLooks } from "../records/book_looks";
import { prayerCollectionTypes } from "../records/prayer_collection";
import styles from "./show_package_hint_once.module.css";

/** Tells the user that the book can be had for reading without a network: under the button that offers it. */
export function showPackageHintOnce(book: PrayerBookDatabase): void {
  const settings = serviceRegistry.get(SettingsStore);
  const key = `show_prayer_${book}_tooltip` as const;
  if (settings.readFlag(key)) return;
  // A collection has too long a name to be told twice.
  const name = text(book in prayerCollectionTypes ? "prayer" : bookLooks[book].name);
  const hint = showAppDialog<void>(
    () => (
      <div className={styles.place} style={{ pointerEvents: "none" }}>
        <div className={styles.hint} role="dialog" aria-modal="true" aria-label={text("guide")} tabIndex={-1}>
          <p className={styles.text}>{text("prayer_tooltip_text", name)}</p>
          <GradientButton label={text("confirm_btn")} height={44} margin={0} onPress={() => hint.close()} />
        </div>
      </div>
    ),
    { barrier: "rgb(0 0 0 / 12%)", name: "packageHint" },
  );
  void hint.closed.then(() => settings.write(key, true)).catch(handleGlobalException);
}
