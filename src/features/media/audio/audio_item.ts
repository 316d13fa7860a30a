import type { ScreenTarget } from "../../../core/navigation/navigator";
import type { TextKey } from "../../../l10n/texts";

/** A sound as a feature hands it to the player. */
export interface AudioItem {
  /**
   * Its address on the web. Its place and speed are kept under it, and a downloaded copy is played in its stead,
   * whatever quality that has.
   */
  readonly link: string;
  readonly title: string;
  /** Who recites or speaks. */
  readonly subtitle?: string;
  /** For the lock screen: an address on the web or in the app. */
  readonly picture?: string;
  /** What it belongs to, such as "quran". */
  readonly kind?: string;
  /** What the user is told without a network, where the page offers the download. */
  readonly offlineHint?: TextKey;
  /** The screen that a tap on the player's bar opens. */
  readonly page?: ScreenTarget;
}
