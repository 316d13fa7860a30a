import { julianDayOfDateTime } from "../../dates/calendar_date_time";

const minute = 60_000;

/** Calls the listener once another day has begun, also while the app was out of sight. Gives back what ends that. */
export function onNewDay(listener: () => void): () => void {
  let day = julianDayOfDateTime(new Date());
  const look = () => {
    const present = julianDayOfDateTime(new Date());
    if (present === day) return;
    day = present;
    listener();
  };
  const timer = setInterval(look, minute);
  document.addEventListener("visibilitychange", look);
  return () => {
    clearInterval(timer);
    document.removeEventListener("visibilitychange", look);
  };
}
