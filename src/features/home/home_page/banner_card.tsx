import { openServicePage } from "../../../core/links/open_address";
import { Pressable } from "../../../ui/controls/pressable";
import { Picture } from "../../../ui/media/picture";
import { openHomeApp } from "../apps/open_home_app";
import type { HomeBanner } from "../records/home_section";
import styles from "./banner_card.module.css";

interface BannerCardProps {
  banner: HomeBanner;
  /** For what the page begins with. */
  eager?: boolean;
}

/** A picture that fills its place and opens its app or, without one, its page on the web. */
export function BannerCard({ banner: { image, app, address }, eager }: BannerCardProps) {
  const open = () => (app ? openHomeApp(app) : openServicePage(address ?? ""));
  return (
    <Pressable
      className={styles.card}
      splash="#ffffff3d"
      radius={15}
      aria-label={app?.title ?? "پیشنهاد"}
      disabled={!app && !address}
      onPress={open}
    >
      <Picture src={image} height="100%" radius={15} eager={eager} />
    </Pressable>
  );
}
