import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { Countdown } from "../../../ui/controls/countdown";

/** How long a campaign rests after a number was added at once. */
export const LockCountdown = ({ until }: { until: number }) => (
  <Countdown
    key={until}
    seconds={Math.ceil((until - Date.now()) / 1000)}
    format={(seconds) => formatDurationClockText(seconds * 1000, true)}
  />
);
