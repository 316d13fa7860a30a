/*
 * Shows the audio players with test tones of chosen lengths, and one sound that can also be
 * downloaded. `tone` builds an item whose link carries the seconds and the name, made absolute
 * against the document's base address. Equal name and seconds therefore give equal links, wherever
 * the item is made.
 */
import { useDownload } from "../../features/downloads";
import {
  type AudioItem,
  MediaItemPlayerView,
  PlaylistPlayerBar,
  PostAudioPlayerRow,
  RoundPlayButton,
} from "../../features/media";
import { LabelButton } from "../../ui/controls/label_button";
import { showToastMessage } from "../../ui/feedback/toast";
import type { SampleGroup } from "../sample_group";

/** A test tone of the stand-in: one beep a second. */
const tone = (name: string, seconds: number, title: string): AudioItem => ({
  link: new URL(`/stand-in/sounds/${seconds}/${name}.mp3`, document.baseURI).href,
  title,
  subtitle: "با صدای آزمایشی",
  picture: "/images/quran_image.png",
  kind: "sample",
  page: { screen: "content_details", values: { id: 1 } },
});

/** Plays from the web, and from the phone once it was downloaded. */
function DownloadedSound() {
  // The item is a new object on each render, but its link stays the same text. The download and
  // the player must use this same link to mean the same sound.
  const item = tone("kept", 600, "صوتی برای دانلود");
  const { status, start } = useDownload({ link: item.link, folder: "Content", label: item.title });
  return (
    <>
      <MediaItemPlayerView item={item} />
      <LabelButton label={status === "complete" ? "Downloaded" : "Download"} onPress={start} />
    </>
  );
}

export const samples: SampleGroup = {
  // The lengths are 95 seconds, which is 1:35, and 4000 seconds, which passes an hour at 1:06:40.
  // The last item has only a link and a title, and its address leads nowhere.
  MediaItemPlayerView: () => (
    <div style={{ display: "grid", gap: 10 }}>
      <MediaItemPlayerView item={tone("first", 95, "آهنگ آزمایشی نخست")} />
      <MediaItemPlayerView
        item={tone("second", 4000, "آهنگ آزمایشی دوم، که نامش از پهنای نوار پخش بلندتر است و بریده می‌شود")}
        height={65}
      />
      <MediaItemPlayerView item={{ link: "/nothing_here.mp3", title: "صوتی که نیست" }} />
    </div>
  ),
  DownloadedSound,
  PlaylistPlayerBar: () => (
    <PlaylistPlayerBar
      item={tone("third", 12, "آهنگ آزمایشی کوتاه")}
      onCollapse={() => showToastMessage("بسته شد")}
      onNext={() => showToastMessage("بعدی")}
    />
  ),
  // The first button has the same link as the playlist bar's sound; the second has no item, only a
  // press handler.
  RoundPlayButton: () => (
    <div style={{ display: "flex", gap: 10 }}>
      <RoundPlayButton item={tone("third", 12, "آهنگ آزمایشی کوتاه")} />
      <RoundPlayButton item={undefined} onPress={() => showToastMessage("صوتی نیست")} />
    </div>
  ),
  PostAudioPlayerRow: () => <PostAudioPlayerRow item={tone("fourth", 300, "صوت یک پست")} />,
};
