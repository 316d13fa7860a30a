import type { ScreenTarget } from "../../../core/navigation/navigator";
import { HtmlText } from "../../../ui/controls/html_text";
import { markLatin } from "../../../ui/controls/mark_latin";
import type { FontSettings } from "../../../ui/font_settings/font_settings";
import { PictureGrid } from "../../../ui/media/picture_grid";
import type { ContentBlock, MediaEntry } from "../records/content_block";
import type { ContentDetails } from "../records/content_details";
import styles from "./content_blocks.module.css";
import { FileBlock } from "./file_block";
import { SoundBlock } from "./sound_block";
import { VideoBlock } from "./video_block";

interface ContentBlocksProps {
  details: ContentDetails;
  font: FontSettings;
  /** Where the player's bar leads while a sound of the text plays. */
  page: ScreenTarget;
}

/** With more videos on a page, each waits until it is asked for. */
const mostLoadedVideos = 3;

/** The texts, pictures, sounds, videos and files that a content is made of, one below the other. */
export function ContentBlocks({ details, font, page }: ContentBlocksProps) {
  const { blocks } = details;
  const pictures = blocks.flatMap((block) => (block.type === "image" ? pathsOf(block.entries) : []));
  const videos = blocks.filter((block) => block.type === "video" && !block.isGroup);

  const draw = (block: ContentBlock, key: number) => {
    switch (block.type) {
      case "title":
        return (
          <h2 key={key} className={styles.title} style={{ fontSize: block.size }}>
            {markLatin(block.text)}
          </h2>
        );
      case "text":
        return <HtmlText key={key} html={block.html} font={font} />;
      case "image":
        return (
          <PictureGrid
            key={key}
            title={block.title}
            pictures={pathsOf(block.entries)}
            all={pictures}
            isGallery={block.isGroup}
          />
        );
      case "video":
        return <VideoBlock key={key} block={block} autoLoad={videos.length <= mostLoadedVideos} />;
      case "audio":
        return <SoundBlock key={key} block={block} details={details} page={page} />;
      case "file":
        return <FileBlock key={key} block={block} />;
    }
  };
  return <div className={styles.blocks}>{blocks.map(draw)}</div>;
}

const pathsOf = (entries: readonly MediaEntry[]): string[] => entries.map(({ path }) => path);
