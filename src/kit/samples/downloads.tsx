import { initCalendarDate } from "../../dates/calendar_date";
import {
  type DownloadBundle,
  MessageFileBubble,
  showAttachmentListSheet,
  showDownloadSheet,
} from "../../features/files";
import { DownloadManagementScreen } from "../../features/files/management/download_management_screen";
import { LabelButton } from "../../ui/controls/label_button";
import { showToastMessage } from "../../ui/feedback/toast";
import type { FileItem } from "../../ui/media/file_tile";
import type { SampleGroup } from "../sample_group";

const address = (path: string) => `${location.origin}/stand-in/${path}`;

const sound: DownloadBundle = {
  link: address("sounds/600/tone.mp3"),
  title: "صوت آزمایشی ۱۰ دقیقه‌ای",
  description: "دانلود صوت آزمایشی با صدای بوق",
  kind: "Sound",
  entries: [{ link: address("sounds/600/tone.mp3"), quality: 128 }],
};
const video: DownloadBundle = {
  link: address("videos/test_720.mp4"),
  title: "ویدئوی آزمایشی",
  kind: "Video",
  entries: [480, 720].map((quality) => ({ link: address(`videos/test_${quality}.mp4`), quality })),
};
const files: FileItem[] = [
  { title: "متن یک‌صفحه‌ای", address: address("documents/text.pdf"), kind: "pdf" },
  { title: "صفحهٔ وب", address: address("documents/page.html"), kind: "html" },
  { title: "فایلی که وجود ندارد، با نامی بلند", address: address("documents/nothing"), kind: "doc" },
];

const closeWithFile = async () => {
  const file = await showDownloadSheet({ bundle: sound, folder: "Quran", openWhenComplete: false });
  showToastMessage(file ? file.name : "بدون فایل");
};

const createdAt = initCalendarDate("Shamsi", 1404, 10, 1);

export const samples: SampleGroup = {
  DownloadSheet: () => (
    <>
      <LabelButton label="Sound" onPress={closeWithFile} />
      <LabelButton
        label="Video"
        onPress={() => void showDownloadSheet({ bundle: video, folder: "Content", openWhenComplete: true })}
      />
    </>
  ),
  AttachmentListSheet: () => (
    <>
      <LabelButton label="Files" onPress={() => showAttachmentListSheet({ files, folder: "Content" })} />
      <LabelButton
        label="File"
        onPress={() => showAttachmentListSheet({ files: files.slice(0, 1), folder: "ideas", title: "پیوست" })}
      />
    </>
  ),
  MessageFileBubble: () => (
    <div style={{ display: "grid", gap: 20 }}>
      <MessageFileBubble
        conversation="Ticket"
        message={{ link: address("sounds/300/voice.mp3"), fileName: "voice.mp3", createdAt, isOwn: true }}
      />
      <MessageFileBubble
        conversation="Cource/Messages"
        message={{
          link: address("documents/lesson.pdf"),
          fileName:
            "a_lesson_with_quite_a_long_name_that_takes_more_than_two_lines_of_the_bubble_final_3.pdf",
          createdAt,
          isOwn: false,
        }}
      />
    </div>
  ),
  DownloadManagementScreen: () => (
    <div style={{ position: "relative", height: 500 }}>
      <DownloadManagementScreen />
    </div>
  ),
};
