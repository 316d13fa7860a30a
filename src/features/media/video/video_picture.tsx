import { type MouseEvent, useCallback } from "react";
import type { ControlsHolder } from "./controls_holder";
import type { VideoHolder } from "./video_holder";
import styles from "./video_picture.module.css";

interface VideoPictureProps {
  video: VideoHolder;
  controls: ControlsHolder;
}

/** Seconds. */
const step = 5;

/**
 * The picture of a video. A tap brings its controls or takes them away; two taps play and pause in the middle, and
 * towards the sides they go back or forward.
 */
export function VideoPicture({ video, controls }: VideoPictureProps) {
  const mount = useCallback((box: HTMLElement | null) => box?.append(video.element), [video]);
  const act = ({ currentTarget, nativeEvent }: MouseEvent<HTMLElement>) => {
    const place = nativeEvent.offsetX / currentTarget.offsetWidth;
    if (place < 0.3) video.skip(-step);
    else if (place > 0.7) video.skip(step);
    else controls.togglePlayPause();
  };
  return (
    <>
      <div className={styles.picture} ref={mount} />
      <button
        type="button"
        className={styles.taps}
        aria-label="دکمه‌های پخش"
        onClick={({ detail }) => {
          if (detail < 2) controls.toggle();
        }}
        onDoubleClick={act}
      />
    </>
  );
}
