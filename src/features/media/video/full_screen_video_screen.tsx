import { useCallback, useEffect, useState } from "react";
import { text } from "../../../l10n/texts";
import { enterFullScreen, turnDisplay } from "../../../platform/full_screen/full_screen";
import { Fade } from "../../../ui/controls/fade";
import { IconButton } from "../../../ui/controls/icon_button";
import { Spinner } from "../../../ui/controls/spinner";
import { BackButton } from "../../../ui/controls/top_bar";
import { ErrorView } from "../../../ui/feedback/error_view";
import { Slider } from "../../../ui/inputs/slider";
import { useBackGuard, useRoute } from "../../../ui/screen/route_context";
import { ControlsHolder } from "./controls_holder";
import styles from "./full_screen_video_screen.module.css";
import { PlayDisc } from "./play_disc";
import { useVideo } from "./use_video";
import { VideoBar } from "./video_bar";
import { VideoPicture } from "./video_picture";

export interface FullScreenVideoArguments {
  readonly link: string;
  /** Where it begins. The screen closes with the whole seconds that it has come to. */
  readonly seconds?: number;
}

const hideControlsAfter = 5000;
/** As loud as a silent video becomes when its volume is to be set. */
const faintVolume = 0.14;

/** A video over the whole display, which turns with the phone or by its button. */
export function FullScreenVideoScreen({ args: { link, seconds = 0 } }: { args: FullScreenVideoArguments }) {
  const route = useRoute<number>();
  const { video, controls, state, controlsShown } = useVideo(
    link,
    (video) => new ControlsHolder(video, hideControlsAfter),
  );
  const { status, playing, buffering, volume } = state;
  const [volumeOpen, setVolumeOpen] = useState(false);
  const [turned, setTurned] = useState(false);

  const close = useCallback(() => route.close(Math.trunc(video.state.position / 1000)), [route, video]);
  useBackGuard(true, close);
  useEffect(() => enterFullScreen(close), [close]);

  useEffect(() => {
    video.load(seconds * 1000);
    video.play();
  }, [video, seconds]);
  useEffect(() => {
    if (!controlsShown) setVolumeOpen(false);
  }, [controlsShown]);

  const rotate = async () => {
    const isWide = turned || innerWidth > innerHeight;
    const direction = isWide ? "portrait" : "landscape";
    setTurned(!(await turnDisplay(direction)) && !isWide);
  };
  const toggleVolume = () => {
    if (!volumeOpen && volume === 0) video.setVolume(faintVolume);
    setVolumeOpen(!volumeOpen);
  };

  return (
    <div className={styles.screen} data-turned={turned || undefined}>
      {status === "ready" && <VideoPicture video={video} controls={controls} />}
      {status === "failed" && <ErrorView message={text("error_occurred")} onRetry={video.play} />}
      {(status === "loading" || buffering) && (
        <Spinner size={60} strokeWidth={4} turn={1.2} color="rgb(255 255 255 / 80%)" />
      )}
      <Fade show={controlsShown && status === "ready"} duration={250}>
        <div className={styles.shade} />
        {!buffering && <PlayDisc playing={playing} onPress={() => controls.togglePlayPause()} />}
        <VideoBar video={video} state={state} controls={controls}>
          <IconButton
            icon={volume === 0 ? "volume_down" : "volume_up"}
            label={text("volume_level")}
            size={23}
            color="white"
            onPress={toggleVolume}
          />
          <IconButton icon="rotate" label="چرخش صفحه" size={23} color="white" onPress={rotate} />
        </VideoBar>
        <Fade show={volumeOpen}>
          <div
            className={styles.volume}
            onPointerDown={() => controls.hold()}
            onPointerUp={() => controls.hideLater()}
            onPointerCancel={() => controls.hideLater()}
          >
            <div dir="ltr">
              <Slider
                label={text("volume_level")}
                value={volume * 100}
                max={100}
                valueText={`${Math.round(volume * 100)}٪`}
                look="player"
                onChange={(percent) => video.setVolume(percent / 100)}
              />
            </div>
          </div>
        </Fade>
      </Fade>
      <div className={styles.top}>
        <BackButton color="white" />
      </div>
    </div>
  );
}
