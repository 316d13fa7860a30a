import { SectionHeader } from "../../../ui/controls/section_header";
import { Strip } from "../../../ui/lists/strip";
import type { BannersSection } from "../records/home_section";
import { BannerCard } from "./banner_card";
import styles from "./rows.module.css";

/** One banner as wide as the page, or several in a row. */
export function BannerRow({ section, shown }: { section: BannersSection; shown: number }) {
  const { name, icon, items } = section;
  return (
    <section className={styles.section}>
      <SectionHeader title={name} iconUrl={icon} padding="0 22px 10px" />
      {items.length === 1 ? (
        <div className={styles.wideBanner}>
          <BannerCard banner={items[0]!} />
        </div>
      ) : (
        <Strip gap={15} room={10} itemWidth={260}>
          {items.slice(0, shown).map((banner, place) => (
            <li key={`${banner.id} ${place}`} className={styles.banner}>
              <BannerCard banner={banner} />
            </li>
          ))}
        </Strip>
      )}
    </section>
  );
}
