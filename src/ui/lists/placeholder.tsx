import type { ReactNode } from "react";
import { Icon, type IconName } from "../controls/icon";
import styles from "./placeholder.module.css";
import { Skeleton } from "./skeleton";

interface BoxProps {
  /** Puts its content side by side: from the start on, or pushed to both ends. */
  across?: boolean | "spread";
  card?: boolean;
  gap?: number;
  padding?: number | string;
  height?: number;
  radius?: number;
  background?: string;
  children: ReactNode;
}

function Box({ across, card, radius, children, ...style }: BoxProps) {
  const classes = [
    across ? styles.row : styles.column,
    across === "spread" && styles.spread,
    card && styles.card,
  ];
  return (
    <div className={classes.filter(Boolean).join(" ")} style={{ ...style, borderRadius: radius }}>
      {children}
    </div>
  );
}

const Icons = ({ names }: { names: readonly IconName[] }) => (
  <span className={styles.icons}>
    {names.map((name) => (
      <Icon key={name} name={name} size={20} />
    ))}
  </span>
);

const pathStep = <Skeleton width={70} height={30} radius={10} />;
const pathArrow = <Icon name="arrow_left" size={22} color="var(--secondary-text)" />;

const shapes = {
  /** A row of a list: a picture and two lines. */
  row: (
    <Box card across gap={10} padding={15}>
      <Skeleton width={40} height={40} radius={20} />
      <Skeleton lines={2} width={160} fontSize={12} />
    </Box>
  ),
  /** An `ImageCard`. */
  imageCard: (
    <Box gap={10}>
      <Skeleton ratio={1} />
      <Box padding="0 5px">
        <Skeleton lines={3} fontSize={12} />
      </Box>
    </Box>
  ),
  /** A book: its cover, its author, its title. */
  bookCard: (
    <Box gap={5}>
      <Skeleton ratio={5 / 7} />
      <Skeleton lines={1} width={60} />
      <Skeleton lines={2} />
    </Box>
  ),
  /** A square card with a caption under it. */
  iconCard: (
    <Box gap={7.5}>
      <Box card padding={7.5}>
        <Skeleton ratio={1} />
      </Box>
      <Skeleton lines={1} width={80} align="center" />
    </Box>
  ),
  /** A word of the dictionary. */
  wordRow: (
    <Box card across height={70} padding="0 24px">
      <Skeleton width={100} height={25} radius={10} />
    </Box>
  ),
  /** A title with a count. */
  countRow: (
    <Box card across="spread" height={70} padding="0 24px" radius={15}>
      <Skeleton lines={1} width={100} />
      <Skeleton lines={1} width={20} />
    </Box>
  ),
  /** A result of the global search. */
  searchResult: (
    <Box card across="spread" padding={10} radius={18} background="var(--soft-fill)">
      <Box across gap={8}>
        <Skeleton width={60} height={60} />
        <Skeleton lines={2} width={120} />
      </Box>
      <Icon name="arrow_left" size={24} color="var(--icon-grey)" />
    </Box>
  ),
  /** A result with its picture at the end. */
  pictureResult: (
    <Box card across="spread" padding={15}>
      <Box gap={15}>
        <Skeleton lines={1} width={100} />
        <Skeleton lines={1} width={120} />
      </Box>
      <Skeleton width={75} height={75} />
    </Box>
  ),
  /** A post: who wrote it, its picture, what can be done with it. */
  post: (
    <Box card padding={15}>
      <Box across gap={7}>
        <Skeleton width={45} height={45} radius={25} />
        <Skeleton lines={1} width={100} />
      </Box>
      <Box padding="15px 0 10px">
        <Skeleton height={250} radius={20} />
      </Box>
      <Box across="spread">
        <Icons names={["bookmark_fill"]} />
        <Icons names={["comment", "like_fill"]} />
      </Box>
    </Box>
  ),
  /** A card full of text, such as an idea. */
  textCard: (
    <Box card padding={22}>
      <Box across="spread">
        <Skeleton width={90} height={32} radius={30} />
        <Skeleton width={70} height={25} radius={30} />
      </Box>
      <Box gap={20} padding="25px 0 20px">
        <Skeleton lines={1} width={200} />
        <Skeleton lines={4} />
      </Box>
      <Skeleton width={60} height={20} radius={5} />
    </Box>
  ),
  comment: (
    <Box card gap={12} padding={15} radius={15}>
      <Skeleton lines={1} width={120} fontSize={12} />
      <Skeleton lines={2} fontSize={12} />
      <Box across="spread">
        <span />
        <Skeleton lines={1} width={70} fontSize={12} />
      </Box>
    </Box>
  ),
  /** A paragraph under its heading. */
  textBlock: (
    <Box gap={10} padding="12px 8px">
      <Skeleton lines={1} />
      <Skeleton lines={2} />
    </Box>
  ),
  favorite: (
    <Box card across="spread" height={60} padding="6px 16px" radius={15}>
      <Box gap={6}>
        <Skeleton lines={1} width={150} fontSize={12} />
        <Skeleton lines={1} width={80} fontSize={12} />
      </Box>
      <Icons names={["star_filled", "info_circle"]} />
    </Box>
  ),
  folder: (
    <Box card across="spread" padding="25px 20px">
      <Box across gap={7}>
        <Icons names={["folder"]} />
        <Skeleton lines={1} width={120} />
      </Box>
      <Icon name="arrow_down" size={24} color="var(--icon-grey)" />
    </Box>
  ),
  /** The path of folders above a list. */
  path: (
    <Box across gap={4}>
      {pathStep}
      {pathArrow}
      {pathStep}
      {pathArrow}
      {pathStep}
    </Box>
  ),
  progressBar: (
    <Box card across height={14} radius={10} background="var(--field-fill)">
      <Skeleton width="60%" height={14} radius={10} />
    </Box>
  ),
} satisfies Record<string, ReactNode>;

/** What stands in an item's place while it loads: as large as the item, so that nothing jumps. */
export const Placeholder = ({ shape }: { shape: keyof typeof shapes }) => shapes[shape];
