import { useEffect } from "react";
import { useKeepScreenOn } from "../../../ui/media/use_keep_screen_on";
import { useCovered } from "../../../ui/screen/use_covered";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { findPlayableFile } from "../../downloads";
import type { ControlsHolder } from "./controls_holder";
import { VideoHolder } from "./video_holder";

/** A video with its controls for as long as the view is there. It pauses when another screen covers it. */
export function useVideo(link: string, makeControls: (video: VideoHolder) => ControlsHolder) {
  const video = useHolder(() => new VideoHolder(link, document.createElement("video"), findPlayableFile));
  const controls = useHolder(() => makeControls(video));
  const state = useHolderState(video);
  const controlsShown = useHolderState(controls);
  const { status, playing } = state;
  useKeepScreenOn(playing);
  // It may also stand still or begin without a tap on its controls: a browser that wants a tap first leaves it paused,
  // and on a slow line it plays long after one.
  useEffect(() => {
    if (playing) controls.hideLater();
    else if (status === "ready") controls.hold();
  }, [playing, status, controls]);

  useCovered(video.pause);

  return { video, controls, state, controlsShown };
}
