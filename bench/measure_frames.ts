const nextFrame = () => new Promise<number>(requestAnimationFrame);

/** The time of each frame, in milliseconds, while a list moves as after a strong flick. */
export async function measureFrames(place: HTMLElement, frames: number): Promise<number[]> {
  const scroller = place.querySelector("ul")!.parentElement!;
  const times: number[] = [];
  let last = await nextFrame();
  for (let frame = 0; frame < frames; frame += 1) {
    scroller.scrollTop += 50;
    const now = await nextFrame();
    times.push(now - last);
    last = now;
  }
  return times;
}

/** The share of frames that took too long for a smooth picture, as a part of the 5 % that may. */
export const slowFrames = (times: readonly number[]): number =>
  times.filter((time) => time > 17).length / times.length / 0.05;
