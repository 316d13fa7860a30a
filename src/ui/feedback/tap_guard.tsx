import { useEffect, useState } from "react";
import styles from "./tap_guard.module.css";

const pause = 1000;

/**
 * Lies over what comes unasked, such as a reminder or the azan. It takes the taps of whoever counts a dhikr at that moment,
 * until he has seen it and pauses.
 */
export function TapGuard() {
  const [isNeeded, setNeeded] = useState(true);
  useEffect(() => {
    if (!isNeeded) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => setNeeded(false), pause);
    };
    wait();
    window.addEventListener("pointerdown", wait, true);
    return () => {
      clearTimeout(timer);
      window.removeEventListener("pointerdown", wait, true);
    };
  }, [isNeeded]);
  return isNeeded && <div className={styles.guard} />;
}
