import { JsonRecord } from "../../core/api/json_record";
import { ContentBlocks, readContentDetails } from "../../features/content";
import { useMark } from "../../features/reactions";
import { LabelButton } from "../../ui/controls/label_button";
import { createDefaultFontSettings } from "../../ui/font_settings/stored_font_settings";
import type { SampleGroup } from "../sample_group";

const address = (path: string) => new URL(`/stand-in/${path}`, document.baseURI).href;
const picture = (place: number) => ({
  name: `نقش ${place}`,
  path: address(`pictures/600/${place % 2 ? 400 : 600}/${place}`),
});
const sound = (place: number) => ({ name: `بوق ${place}`, path: address(`sounds/40/content-${place}.mp3`) });
const video = (place: number) => ({ name: `ویدئو ${place}`, path: address(`videos/content-${place}.mp4`) });
const file = (place: number) => ({
  name: `سند ${place}`,
  path: address(`documents/content-${place}.pdf`),
  extension: "1",
});

const article = `
  <p>متن یک نوشته با <b>واژه‌های پررنگ</b>، <i>مورب</i> و <a href="${location.origin}/application/content/5000">پیوندی به یک محتوا</a>.<br>این جمله در خط تازه است.</p>
  <h3>فهرست</h3>
  <ul><li>ماه‌های قمری ۲۹ یا ۳۰ روزه‌اند.</li><li>سال قمری ۳۵۴ یا ۳۵۵ روز دارد.</li></ul>
  <table><tr><th>ماه</th><th>روزها</th></tr><tr><td>فروردین تا شهریور</td><td>۳۱</td></tr><tr><td>مهر تا بهمن</td><td>۳۰</td></tr></table>
  <blockquote>خط کناری، بخشی از متن را جدا می‌کند.</blockquote>`;

/** Every kind of block, as the service sends it. */
const details = readContentDetails(
  new JsonRecord({
    id: 1,
    title: "همهٔ اجزای یک محتوا",
    items: [
      ...[1, 2, 3, 4, 5, 6].map((data) => ({
        type: "title",
        items: { title: `عنوان اندازهٔ ${data}`, data },
      })),
      { type: "text", items: { description: article } },
      { type: "image", title: "یک تصویر", items: [picture(1)] },
      { type: "images", title: "پنج تصویر", items: [1, 2, 3, 4, 5].map(picture) },
      { type: "audio", title: "یک صوت", items: [sound(1)] },
      { type: "audios", title: "چند صوت", items: [sound(2), sound(3)] },
      { type: "video", title: "یک ویدئو", items: [video(1)] },
      { type: "videos", title: "چند ویدئو", items: [video(2), video(3)] },
      { type: "file", title: "یک فایل", items: [file(1)] },
      { type: "files", title: "چند فایل", items: [file(2), { ...file(3), extension: "2" }] },
    ],
  }),
);

function Mark() {
  const like = useMark("like", { kind: "content", id: 1 });
  return <LabelButton label={like.isSet ? "Liked" : "Like"} onPress={like.toggle} />;
}

export const samples: SampleGroup = {
  ContentBlocks: () => (
    <ContentBlocks
      details={details}
      font={createDefaultFontSettings()}
      page={{ screen: "content_details", values: { id: 1 } }}
    />
  ),
  useMark: Mark,
};
