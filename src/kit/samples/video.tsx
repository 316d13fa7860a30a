/*
 * Shows the inline video player with and without a cover, loading early, inside a post and
 * failing. Each working sample has a video name of its own, so no two share a link.
 */
import { InlineVideoPlayer } from "../../features/media";
import type { SampleGroup } from "../sample_group";

/** The stand-in's test video: it shows and sounds each second. */
const link = (name: string) => new URL(`/stand-in/videos/${name}.mp4`, document.baseURI).href;

/**
 * The quoted keys hold spaces, so they serve as readable names for the variants.
 */
export const samples: SampleGroup = {
  InlineVideoPlayer: () => (
    <InlineVideoPlayer link={link("cover")} cover="/stand-in/pictures/640/360/video" />
  ),
  "InlineVideoPlayer without a cover": () => <InlineVideoPlayer link={link("bare")} />,
  "InlineVideoPlayer autoLoad": () => <InlineVideoPlayer link={link("early")} autoLoad />,
  "InlineVideoPlayer inPost": () => (
    <InlineVideoPlayer link={link("post")} cover="/stand-in/pictures/640/360/post" inPost />
  ),
  "InlineVideoPlayer that fails": () => <InlineVideoPlayer link="/nothing_here.mp4" autoLoad />,
};
