import type { ScreenTarget } from "../../../core/navigation/navigator";
import { BlockTitle } from "../../../ui/media/block_title";
import { type AudioItem, MediaItemPlayerView } from "../../media/index";
import type { MediaBlock, MediaEntry } from "../records/content_block";
import type { ContentDetails } from "../records/content_details";
import styles from "./sound_block.module.css";

interface SoundBlockProps {
  block: MediaBlock;
  /** The text that the sounds belong to. */
  details: ContentDetails;
  page: ScreenTarget;
}

/** A sound with its player, or several on one card. */
export function SoundBlock({
  block: { title, isGroup, entries },
  details: { title: text, coverImage, blocks },
  page,
}: SoundBlockProps) {
  // Of several sounds, the player's bar has to tell which one it plays.
  const isOnly = blocks.filter(({ type }) => type === "audio").length === 1;
  const makeItem = ({ name, path }: MediaEntry): AudioItem => ({
    link: path,
    title: isGroup ? name : (!isOnly && (title?.trim() || name.trim())) || text,
    picture: coverImage?.trim() || "/images/app_icon.svg",
    kind: "content",
    page,
  });
  return (
    <div>
      <BlockTitle>{title}</BlockTitle>
      {isGroup ? (
        <div className={styles.card}>
          {entries.map((entry, place) => (
            <div key={place}>
              <BlockTitle>{entry.name}</BlockTitle>
              <MediaItemPlayerView item={makeItem(entry)} height={65} background="var(--grouped-file-fill)" />
            </div>
          ))}
        </div>
      ) : (
        <MediaItemPlayerView item={makeItem(entries[0]!)} />
      )}
    </div>
  );
}
