import type { Context } from "hono";
import type { StandIn } from "../stand_in";
import type { Content } from "./content";

/** What a content holds: test files of its kind, or of all kinds where it has none of its own. */
export function writeContentItems(service: StandIn, context: Context, { id, type }: Content): object[] {
  const file = (name: string, path: string, more = {}) => ({
    name,
    path: service.addressOf(context, path),
    ...more,
  });
  const sound = (number: number, seconds: number) =>
    file(`بوق آزمایشی ${number}`, `sounds/${seconds}/content-${id}-${number}.mp3`, {
      path_128: service.addressOf(context, `sounds/${seconds}/content-${id}-${number}-128.mp3`),
    });
  const video = (number: number) => file(`ویدئوی آزمایشی ${number}`, `videos/content-${id}-${number}.mp4`);
  const blocks = [
    { kind: 2, type: "video", title: "ویدئو", items: [video(1)] },
    { kind: 2, type: "videos", title: "ویدئوهای دیگر", items: [video(2), video(3)] },
    { kind: 3, type: "audio", title: "صوت", items: [sound(1, 95)] },
    { kind: 3, type: "audios", title: "صوت‌های دیگر", items: [sound(2, 40), sound(3, 3900)] },
    {
      kind: 6,
      type: "file",
      title: "فایل",
      items: [file("سند آزمایشی", `documents/content-${id}.pdf`, { extension: "1" })],
    },
    {
      kind: 6,
      type: "files",
      title: "فایل‌های دیگر",
      items: [
        file("سند آزمایشی ۲", `documents/content-${id}-2.pdf`, { extension: "1" }),
        file("صفحه آزمایشی", `documents/content-${id}.html`, { extension: "3" }),
      ],
    },
  ];
  const own = blocks.filter(({ kind }) => kind === type);
  return (own.length > 0 ? own : blocks).map(({ kind: _, ...block }) => block);
}
