/*
 * Renders each media component in several states side by side. The shared pictures are SVG texts
 * turned into object URLs once, when the module loads, and the shared file points to a bundled
 * font. Beside them stand undefined, missing and non-picture sources, so the empty and failing
 * states can be seen too.
 */
import anyFile from "@fontsource/carlito/files/carlito-latin-400-normal.woff2?url";
import { Avatar } from "../../ui/media/avatar";
import { Carousel } from "../../ui/media/carousel";
import { FileGroup } from "../../ui/media/file_group";
import { type FileItem, FileTile } from "../../ui/media/file_tile";
import { ImageCard } from "../../ui/media/image_card";
import { Picture } from "../../ui/media/picture";
import { PictureGrid } from "../../ui/media/picture_grid";
import { ProgressBar } from "../../ui/media/progress_bar";
import type { SampleGroup } from "../sample_group";

/** A picture that needs no server; without a colour it is a disc alone. */
const drawn = (color = "none", width = 400, height = 300) => {
  // A fill of `none` paints no background, so the tinted sample gets a picture that is transparent
  // around its disc. The centre is in percent but the radius is a plain 60 units: at 300 by 450
  // the disc sits at 150, 225 and stays round.
  const picture =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" ` +
    `fill="${color}"/><circle cx="50%" cy="50%" r="60" fill="white" opacity=".4"/></svg>`;
  // The blob's type is what tells the browser to read the address as SVG; an image element would
  // not draw it without one.
  return URL.createObjectURL(new Blob([picture], { type: "image/svg+xml" }));
};
/**
 * The arrow passes the colour alone. Given `drawn` itself, `map` would send the index as the
 * width, and the second picture would be 1 wide.
 */
const pictures = ["#1dade1", "#25dbbd", "#8399fe", "#ec9538", "#7f4cff"].map((color) => drawn(color));
/**
 * The kind is set by hand and does not follow from the address, which leads to a font.
 */
const file: FileItem = { title: "متن کامل دعای عهد با ترجمه", address: anyFile, kind: "pdf" };

export const samples: SampleGroup = {
  Picture: () => (
    <div style={{ display: "grid", gridTemplateColumns: "repeat(3, 1fr)", gap: 10 }}>
      <Picture src={pictures[0]} ratio={1} radius={15} alt="نمونه" />
      <Picture src="/nothing_here.png" ratio={1} radius={15} />
      <Picture src="javascript:alert(1)" ratio={1} radius={15} />
      <Picture src="/images/app_icon.svg" ratio={1} fit="contain" />
      <Picture src={drawn()} ratio={1} tint="var(--selection-blue)" fit="contain" />
      <Picture src={drawn("#1bbbc9", 300, 450)} radius={15} />
    </div>
  ),
  Avatar: () => (
    <div style={{ display: "flex", gap: 10 }}>
      <Avatar src={pictures[1]} verified />
      <Avatar src={pictures[2]} size={60} verified />
      <Avatar src={undefined} size={60} />
    </div>
  ),
  ImageCard: () => (
    <div style={{ display: "grid", gridTemplateColumns: "repeat(3, 1fr)", gap: 10 }}>
      <ImageCard
        src={pictures[0]}
        title="دعای عهد"
        badge={{ icon: "video", color: "var(--selection-blue)" }}
        onPress={() => {}}
      />
      <ImageCard
        src={undefined}
        title="زیارت آل یاسین، همراه با ترجمهٔ فارسی، شرح کوتاه و صوت آن"
        onPress={() => {}}
      />
      <ImageCard src={drawn("#1bbbc9", 300, 400)} label="عکس" onPress={() => {}} />
    </div>
  ),
  // The later keys win over the spread, so these copies keep the title and change only the kind or
  // the address.
  FileTile: () => (
    <div style={{ display: "grid", gap: 10 }}>
      <FileTile file={file} onPress={() => {}} />
      <FileTile file={{ ...file, address: "/nothing_here", kind: "other" }} onPress={() => {}} />
      <FileGroup title="فایل‌های جلسه" files={[file, { ...file, kind: "doc" }]} onPress={() => {}} />
    </div>
  ),
  // The wrapper needs its full height, because the picture's own 100% is measured against it.
  Carousel: () => (
    <Carousel
      label="اسلایدر"
      items={pictures}
      renderItem={(address) => (
        <div style={{ height: "100%", paddingInline: 20 }}>
          <Picture src={address} height="100%" radius={15} />
        </div>
      )}
    />
  ),
  // The second grid gets one picture to show but all five in `all`.
  PictureGrid: () => (
    <div style={{ display: "grid", gap: 20 }}>
      <PictureGrid title="گالری" pictures={pictures} />
      <PictureGrid pictures={pictures.slice(0, 1)} all={pictures} isGallery={false} />
    </div>
  ),
  // The fractions take in both ends and a sliver of 0.02. They also serve as keys, so they must
  // stay distinct.
  ProgressBar: () => (
    <div style={{ display: "grid", gap: 15 }}>
      {[0, 0.02, 0.6, 1].map((fraction) => (
        <ProgressBar key={fraction} label="دریافت" fraction={fraction} />
      ))}
      <ProgressBar
        label="سطح"
        fraction={0.5}
        level={{ colors: ["#58b4ff", "#7f4cff"], border: "#7f4cff", shines: true }}
      />
      <ProgressBar label="سطح" fraction={0} level={{ colors: ["#58b4ff", "#7f4cff"] }} />
    </div>
  ),
};
