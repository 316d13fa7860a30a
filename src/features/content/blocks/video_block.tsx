import { BlockTitle } from "../../../ui/media/block_title";
import { InlineVideoPlayer, VideoThumbnailTile } from "../../media/index";
import type { MediaBlock } from "../records/content_block";
import styles from "./video_block.module.css";

interface VideoBlockProps {
  block: MediaBlock;
  /** Lets a video that stands alone load with the page. */
  autoLoad: boolean;
}

/** A video that plays in its place, or several as tiles. */
export function VideoBlock({ block: { title, isGroup, entries }, autoLoad }: VideoBlockProps) {
  return (
    <div>
      <BlockTitle>{title}</BlockTitle>
      {isGroup ? (
        <div className={styles.tiles}>
          {entries.map(({ path }, place) => (
            <VideoThumbnailTile key={place} link={path} />
          ))}
        </div>
      ) : (
        <InlineVideoPlayer link={entries[0]!.path} cover={entries[0]!.thumbnail} autoLoad={autoLoad} />
      )}
    </div>
  );
}
