import { Carousel } from "../../../ui/media/carousel";
import type { HomeBanner } from "../records/home_section";
import { BannerCard } from "./banner_card";
import styles from "./main_slider.module.css";

export function MainSlider({ banners }: { banners: readonly HomeBanner[] }) {
  return (
    <div className={styles.slider}>
      <Carousel
        label="پیشنهادها"
        items={banners}
        renderItem={(banner, place) => <BannerCard banner={banner} eager={place === 0} />}
      />
    </div>
  );
}
