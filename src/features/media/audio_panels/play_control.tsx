import { Icon } from "../../../ui/controls/icon";
import { Pressable, type PressableProps } from "../../../ui/controls/pressable";
import { Spinner } from "../../../ui/controls/spinner";
import { type AudioStatus, isOnItsWay } from "../audio/audio_status";
import styles from "./controls.module.css";

interface PlayControlProps extends PressableProps {
  status: AudioStatus;
  size: number;
}

/** Play or pause, or a ring while the sound is loading or waits for the line, which a tap ends. */
export const PlayControl = ({ status, size, ...pressable }: PlayControlProps) => (
  <Pressable
    aria-label={status === "playing" || status === "waiting" ? "توقف پخش" : "پخش"}
    disabled={status === "loading"}
    className={styles.control}
    {...pressable}
  >
    {isOnItsWay(status) ? (
      <Spinner size={25} color="currentcolor" turn={1.2} />
    ) : (
      <Icon name={status === "playing" ? "pause" : "play"} size={size} />
    )}
  </Pressable>
);
