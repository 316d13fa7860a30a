import type { ReactNode } from "react";
import { Skeleton } from "../../../ui/lists/skeleton";
import pageStyles from "./home_sections_page.module.css";
import styles from "./home_skeleton.module.css";
import rows from "./rows.module.css";

/** Stands in the page's place until it has been loaded for the first time, and is laid out like it. */
export function HomeSkeleton() {
  return (
    <div className={pageStyles.page}>
      <div className={`${rows.wideBanner} ${styles.slider}`}>
        <Skeleton height="100%" />
      </div>
      <Section>
        <Row className={rows.app} count={4}>
          <Tile />
        </Row>
      </Section>
      <Section>
        <Row className={rows.app} count={4}>
          <Tile />
        </Row>
      </Section>
      <Section>
        <Row className={rows.banner} count={2}>
          <Skeleton height={130} />
        </Row>
      </Section>
    </div>
  );
}

const Section = ({ children }: { children: ReactNode }) => (
  <div className={rows.section}>
    <div className={styles.header}>
      <Skeleton width={28} height={28} radius={10} />
      <Skeleton lines={1} width={80} />
    </div>
    {children}
  </div>
);

const Row = ({ count, className, children }: { count: number; className?: string; children: ReactNode }) => (
  <div className={`${rows.row} ${styles.still}`}>
    {Array.from({ length: count }, (_, place) => (
      <div key={place} className={className} data-peek>
        {children}
      </div>
    ))}
  </div>
);

const Tile = () => (
  <div className={styles.tile}>
    <Skeleton ratio={1} radius={20} />
    <Skeleton lines={1} width="50%" align="center" />
  </div>
);
