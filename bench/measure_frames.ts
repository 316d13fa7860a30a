const nextFrame = () => new Promise<number>(requestAnimationFrame);

/** Moves a list as after a strong flick, a step for each call. */
export function flickList(place: HTMLElement): () => void {
  const scroller = place.querySelector("ul")!.parentElement!;
  return () => {
    scroller.scrollTop += 50;
  };
}

/** The time of each frame, in milliseconds, while something moves, by itself or by `move`. */
export async function measureFrames(frames: number, move = () => {}): Promise<number[]> {
  const times: number[] = [];
  let last = await nextFrame();
  for (let frame = 0; frame < frames; frame += 1) {
    move();
    const now = await nextFrame();
    times.push(now - last);
    last = now;
  }
  return times;
}

/** The share of frames that took too long for a smooth picture, as a part of the 5 % that may. */
export const slowFrames = (times: readonly number[]): number =>
  times.filter((time) => time > 17).length / times.length / 0.05;
