/*
 * Measures inside the running app what planning azans costs against a bare transaction, and what a
 * change of day costs against the tick of a box. The panel under test is the app's first screen,
 * and `azanBench` is put on `window` only after the start, so a caller has to wait for the page.
 * Both measurements hand two works to `compare`, which takes the median ratio of rounds in turn.
 */
import { useState } from "react";
import { insertRows } from "../src/core/database/insert_rows";
import { openApplicationDatabase } from "../src/core/database/open_databases";
import { initCalendarDate } from "../src/dates/calendar_date";
import { PrayerTimesPanel } from "../src/features/azan";
import { rescheduleAzanAlarms } from "../src/features/azan/alarms/reschedule_azan_alarms";
import {
  readAzanSettings,
  saveAzanSettings,
  setAzanEnabled,
} from "../src/features/azan/settings/azan_settings";
import { CheckBox } from "../src/ui/inputs/check_box";
import { findDrawn, startApp } from "./app_screens";
import { compare, nextPicture } from "./compare";

function Page() {
  // Goes from 1 to 28 and starts again, as 28 % 28 + 1 is 1.
  const [day, setDay] = useState(1);
  const [isOn, setIsOn] = useState(false);
  return (
    <>
      <button type="button" id="day" onClick={() => setDay((day % 28) + 1)} />
      <CheckBox label="box" checked={isOn} onChange={setIsOn} />
      <PrayerTimesPanel date={initCalendarDate("Shamsi", 1405, 1, day)} />
    </>
  );
}

const azanBench = {
  async measurePlanning(): Promise<number> {
    const everything = { morning: true, noon: true, afterNoon: true, evening: true, night: true };
    await setAzanEnabled(true);
    const database = await openApplicationDatabase();
    await rescheduleAzanAlarms();
    // One planned row is the pattern for the bare inserts, so a plan has to be made before this
    // query.
    const [example] = await database.query("SELECT * FROM azan_reports");
    let reminderTime = 1;
    const plan = async () => {
      // Runs 2, 3, 1, 2, so that each plan saves settings that differ from the last ones.
      reminderTime = (reminderTime % 3) + 1;
      await saveAzanSettings({ ...readAzanSettings(), ...everything, reminderTime });
      await rescheduleAzanAlarms();
    };
    await plan();
    // The id stays out, or 300 copies of one row would all carry the same one.
    const { id: _, ...row } = example!;
    const insert = () =>
      database.transaction([
        { sql: "DELETE FROM azan_reports WHERE playAt > 0" },
        ...insertRows("azan_reports", Object.keys(row), Array(300).fill(Object.values(row))),
      ]);
    return compare(plan, insert);
  },

  async measureDay(): Promise<number> {
    await findDrawn("li");
    const tap = (selector: string) => async () => {
      document.querySelector<HTMLElement>(selector)!.click();
      await nextPicture();
    };
    return compare(tap("#day"), tap("input"));
  },
};

declare global {
  interface Window {
    azanBench: typeof azanBench;
  }
}

await startApp({ start: Page });
window.azanBench = azanBench;
