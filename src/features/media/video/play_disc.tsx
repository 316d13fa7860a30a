import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./play_disc.module.css";

interface PlayDiscProps {
  playing?: boolean;
  onPress: () => void;
}

/** The round button in the middle of a video. */
export const PlayDisc = ({ playing = false, onPress }: PlayDiscProps) => (
  <Pressable
    className={styles.disc}
    radius={30}
    splash="white"
    aria-label={playing ? "توقف پخش" : "پخش"}
    onPress={onPress}
  >
    <Icon name={playing ? "pause" : "play"} size={24} color="white" />
  </Pressable>
);
