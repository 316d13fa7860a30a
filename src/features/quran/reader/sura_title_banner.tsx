import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import type { FontSettings } from "../../../ui/font_settings/font_settings";
import styles from "./sura_title_banner.module.css";

/** The name of a sura where it begins. */
export const SuraTitleBanner = ({ name, font }: { name: string; font: FontSettings }) => (
  <h2
    className={styles.banner}
    style={{ fontFamily: font.fontFamily, fontSize: Math.max(font.fontSize, 14) }}
    data-text-palette={font.palette}
  >
    <Icon name="layer" size={15} />
    {text("sooreh_of", name)}
    <Icon name="layer" size={15} />
  </h2>
);
