/** How far a sound or a video is there without a gap, in milliseconds, counted from where it plays. */
export function bufferedUntil({
  buffered,
  currentTime,
}: Pick<HTMLMediaElement, "buffered" | "currentTime">): number {
  for (let range = 0; range < buffered.length; range += 1) {
    if (buffered.start(range) <= currentTime && currentTime <= buffered.end(range)) {
      return buffered.end(range) * 1000;
    }
  }
  return currentTime * 1000;
}
