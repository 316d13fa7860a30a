import { createRoot } from "react-dom/client";
import { List } from "../src/ui/lists/list";
import { Row } from "../src/ui/lists/row";
import "../src/ui/theme/global.css";
import { nextPicture } from "./compare";
import { flickList, measureFrames } from "./measure_frames";

const place = document.getElementById("root")!;
const nextFrame = () => new Promise<number>(requestAnimationFrame);

function showRows(count: number) {
  const rows = Array.from({ length: count }, (_, row) => row);
  const root = createRoot(place);
  root.render(
    <List
      items={rows}
      itemKey={(row) => row}
      renderItem={(row) => <Row icon="book" title={`دعای شماره ${row + 1}`} />}
      gap={10}
      inset={22}
    />,
  );
  return root;
}

/** What `list.ts` asks of this page. */
export const listBench = {
  /** Milliseconds from the first line of code to the first frame with rows in it. */
  async measureFirstPicture(count: number): Promise<number> {
    const start = performance.now();
    const root = showRows(count);
    while (!place.querySelector("li")) await nextFrame();
    await nextPicture();
    const time = performance.now() - start;
    root.unmount();
    return time;
  },

  /** The time of each frame, in milliseconds, while the list moves. */
  async measureFrames(count: number, frames: number): Promise<number[]> {
    const root = showRows(count);
    while (!place.querySelector("li")) await nextFrame();
    const times = await measureFrames(frames, flickList(place));
    root.unmount();
    return times;
  },
};

Object.assign(window, { listBench });
