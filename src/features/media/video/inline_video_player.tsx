import { type RefObject, useEffect, useRef } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Fade } from "../../../ui/controls/fade";
import { IconButton } from "../../../ui/controls/icon_button";
import { Spinner } from "../../../ui/controls/spinner";
import { ErrorView } from "../../../ui/feedback/error_view";
import { Skeleton } from "../../../ui/lists/skeleton";
import { Picture } from "../../../ui/media/picture";
import { ControlsHolder } from "./controls_holder";
import styles from "./inline_video_player.module.css";
import { PlayDisc } from "./play_disc";
import { useVideo } from "./use_video";
import { VideoBar } from "./video_bar";
import type { VideoHolder } from "./video_holder";
import { VideoPicture } from "./video_picture";
import { VideoStill } from "./video_still";

interface InlineVideoPlayerProps {
  link: string;
  /** The address of the picture that stands there until the video is started: the video's first one if left out. */
  cover?: string;
  /** Loads the video with the page, where it waits at its start. For pages with few of them. */
  autoLoad?: boolean;
  /** In a list of posts: one button in place of the bar. */
  inPost?: boolean;
}

/** A video in its place on a page. It pauses when it is scrolled out of sight. */
export const InlineVideoPlayer = (props: InlineVideoPlayerProps) => (
  <VideoFrame key={props.link} {...props} />
);

const hideControlsAfter = 2000;

function VideoFrame({ link, cover, autoLoad, inPost }: InlineVideoPlayerProps) {
  const { video, controls, state, controlsShown } = useVideo(
    link,
    (video) => new ControlsHolder(video, hideControlsAfter, true),
  );
  const { status, playing, buffering, position, volume, ratio } = state;
  const frame = useRef<HTMLDivElement>(null);
  usePauseOutOfSight(frame, video);
  useEffect(() => {
    if (autoLoad) video.load();
  }, [autoLoad, video]);

  const openFullScreen = async () => {
    video.pause();
    const seconds = await pushScreenRoute("FullScreenVideoScreen", { link, seconds: position / 1000 });
    if (seconds !== undefined) video.seek(seconds * 1000);
  };
  const playPause = () => controls.togglePlayPause();
  // The bar stays until its own button has started the video; the one button of a post would cover it.
  const start = inPost ? playPause : video.play;
  const retry = () => {
    controls.hold();
    if (autoLoad) video.load();
    else start();
  };

  return (
    <div ref={frame} className={styles.frame}>
      {status === "empty" && !autoLoad && (
        <>
          {cover ? <Picture src={cover} height={210} /> : <VideoStill link={link} />}
          <PlayDisc onPress={start} />
        </>
      )}
      {status === "loading" && (autoLoad ? <Skeleton ratio={1} opacity={0.5} /> : <Spinner size={50} />)}
      {status === "failed" && (
        <ErrorView message={text(inPost ? "error_occurred2" : "network_error")} onRetry={retry} />
      )}
      {status === "ready" && (
        <div className={styles.player} style={{ aspectRatio: ratio }}>
          <VideoPicture video={video} controls={controls} />
          {buffering ? (
            <Spinner size={35} color="rgb(255 255 255 / 80%)" />
          ) : (
            <Fade show={(position === 0 && !playing) || (!!inPost && controlsShown)} duration={250}>
              <PlayDisc playing={playing} onPress={playPause} />
            </Fade>
          )}
          {!inPost && (
            <Fade show={controlsShown && position > 0} duration={250}>
              <VideoBar
                video={video}
                state={state}
                controls={controls}
                end={
                  <IconButton
                    icon={playing ? "pause" : "play"}
                    label={playing ? "توقف پخش" : "پخش"}
                    size={20}
                    color="white"
                    onPress={playPause}
                  />
                }
              >
                <IconButton
                  icon={volume === 0 ? "volume_down" : "volume_up"}
                  label={text(volume === 0 ? "with_sound" : "mute")}
                  size={20}
                  color="white"
                  onPress={() => video.toggleMute()}
                />
                <IconButton
                  icon="scanning"
                  label={text("show_full_screen")}
                  size={20}
                  color="white"
                  onPress={openFullScreen}
                />
              </VideoBar>
            </Fade>
          )}
        </div>
      )}
    </div>
  );
}

function usePauseOutOfSight(frame: RefObject<Element | null>, video: VideoHolder): void {
  useEffect(() => {
    const observer = new IntersectionObserver(([entry]) => {
      if (!entry?.isIntersecting) video.pause();
    });
    observer.observe(frame.current!);
    return () => observer.disconnect();
  }, [frame, video]);
}
