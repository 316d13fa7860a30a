import { pushScreenRoute } from "../../../core/navigation/navigation";
import { PlayDisc } from "./play_disc";
import { VideoStill } from "./video_still";
import styles from "./video_thumbnail_tile.module.css";

/** One of several videos. It plays over the whole screen. */
export const VideoThumbnailTile = ({ link }: { link: string }) => (
  <div className={styles.tile}>
    <VideoStill link={link} />
    <PlayDisc onPress={() => void pushScreenRoute("FullScreenVideoScreen", { link })} />
  </div>
);
