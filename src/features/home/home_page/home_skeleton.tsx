import type { ReactNode } from "react";
import { Skeleton } from "../../../ui/lists/skeleton";
import { Strip } from "../../../ui/lists/strip";
import pageStyles from "./home_sections_page.module.css";
import styles from "./home_skeleton.module.css";
import rows from "./rows.module.css";

/** Stands in the page's place until it has been loaded for the first time, and is laid out like it. */
export function HomeSkeleton() {
  return (
    <div className={`${pageStyles.page} ${styles.page}`}>
      <div className={`${rows.wideBanner} ${styles.slider}`}>
        <Skeleton height="100%" />
      </div>
      <Section>
        <div className={styles.pins}>
          <Tile />
          <Tile />
          <Tile />
          <Tile />
        </div>
      </Section>
      <Section>
        <Row count={4} fits={3} itemWidth={88}>
          <Tile />
        </Row>
      </Section>
      <Section>
        <Row count={2} itemWidth={260}>
          <Skeleton height={130} />
        </Row>
      </Section>
      <Section>
        <Row count={2} itemWidth={260}>
          <div className={styles.content}>
            <Skeleton lines={3} width={120} />
            <Skeleton width={70} height={70} radius={16} />
          </div>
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

/** Holds still until there is something to see. */
const Row = ({
  count,
  children,
  ...widths
}: {
  count: number;
  children: ReactNode;
  fits?: number;
  itemWidth: number;
}) => (
  <div inert>
    <Strip gap={15} room={10} {...widths}>
      {Array.from({ length: count }, (_, place) => (
        <li key={place}>{children}</li>
      ))}
    </Strip>
  </div>
);

const Tile = () => (
  <div className={styles.tile}>
    <Skeleton ratio={1} radius={20} />
    <Skeleton lines={1} width="50%" align="center" />
  </div>
);
