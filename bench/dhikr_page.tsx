/*
 * Measures how far storing lags behind quick taps, how soon a tap is drawn, and how much a long
 * history slows the opening. The first uses a `CounterHolder` of its own and watches the database
 * for its last write; the other two drive the real screen. All of them share one database, and
 * `dhikrBench` reaches `window` only when that and the app are ready.
 */
import { useState } from "react";
import { insertRows } from "../src/core/database/insert_rows";
import { openApplicationDatabase } from "../src/core/database/open_databases";
import { CounterHolder } from "../src/features/dhikr/counting/counter_holder";
import { CheckBox } from "../src/ui/inputs/check_box";
import { leaveScreens, openScreen, startApp, timeScreen } from "./app_screens";
import { compare, nextPicture, pause } from "./compare";
import { median } from "./median";

/** Lies over the counter's top bar, so that its tick is drawn as well. */
function Box() {
  const [isOn, setIsOn] = useState(false);
  return (
    <div style={{ position: "absolute", insetBlockStart: 0, insetInlineStart: "40%" }}>
      <CheckBox label="box" checked={isOn} onChange={setIsOn} />
    </div>
  );
}

await startApp({ beside: <Box /> });
const database = await openApplicationDatabase();
/** The number of a counter that is still loading is hidden. */
const counter = ["counter_screen", undefined, "output:not([style*=hidden] *)"] as const;

const dhikrBench = {
  async measureStoring(): Promise<number> {
    const counter = new CounterHolder();
    await counter.load();
    const ratios: number[] = [];
    for (let round = 0; round < 7; round += 1) {
      // Each round counts from 0, so that its 200 taps end at the 200 that the query below waits
      // for.
      counter.reset();
      for (let tap = 0; tap < 200; tap += 1) {
        counter.tap();
        await pause(4);
      }
      const start = performance.now();
      const sql = "SELECT count FROM recitations_history ORDER BY id DESC LIMIT 1";
      // Asks again until the newest run holds all the taps. A single lost tap would keep it
      // waiting for good.
      while ((await database.query<{ count: number }>(sql))[0]?.count !== 200);
      const stored = performance.now();
      // Lets work that is still under way end, so that it does not slow the bare update.
      await pause(100);
      const before = performance.now();
      // Writes 0 to 6 over every run, so no old 200 can end the next round's wait too early.
      await database.execute("UPDATE recitations_history SET count = ?", [round]);
      ratios.push((stored - start) / (performance.now() - before));
    }
    return median(ratios);
  },

  async measureTap(): Promise<number> {
    await openScreen(...counter);
    const button = document.querySelector("[data-variant=dhikr] > button")!;
    const number = document.querySelector("output")!;
    const box = document.querySelector<HTMLElement>("input[type=checkbox]")!;
    const tap = async () => {
      const before = number.textContent;
      button.dispatchEvent(new PointerEvent("pointerup", { bubbles: true, button: 0 }));
      await nextPicture();
      // A number that comes a picture late stops the benchmark instead of passing for a quick tap.
      if (number.textContent === before) throw new Error("The tap was not drawn");
    };
    const tick = async () => {
      box.click();
      await nextPicture();
    };
    const ratio = await compare(tap, tick);
    await leaveScreens();
    return ratio;
  },

  async measureOpening(): Promise<number> {
    const empty = [{ sql: "DELETE FROM recitations_history" }, { sql: "DELETE FROM recitations" }];
    // The values stand in the order of the column names that `insertRows` gets below.
    const runs = Array.from({ length: 5000 }, (_, id) => [
      id + 1,
      "ذکر",
      "ذکر",
      "RecitationModel",
      33,
      1,
      id,
    ]);
    const saved = Array.from({ length: 300 }, (_, id) => [id + 1, `ذکر ${id}`, "ascending", id]);
    const full = [
      ...empty,
      ...insertRows(
        "recitations_history",
        ["id", "title", "text", "classModel", "count", "canContinue", "updatedAt"],
        runs,
      ),
      ...insertRows("recitations", ["id", "text", "countingMethod", "updatedAt"], saved),
    ];
    // Each content begins with the two deletions, so it replaces what the last call left. Filling
    // is not timed.
    const timeOpenings = async (content: typeof full) => {
      await database.transaction(content);
      const times: number[] = [];
      for (let round = 0; round < 5; round += 1) {
        times.push(await timeScreen(...counter));
      }
      return median(times);
    };
    // The times of these openings are dropped, since the first ones also load code and fonts.
    await timeOpenings(empty);
    const ratios: number[] = [];
    for (let round = 0; round < 5; round += 1) {
      ratios.push((await timeOpenings(full)) / (await timeOpenings(empty)));
    }
    return median(ratios);
  },
};

declare global {
  interface Window {
    dhikrBench: typeof dhikrBench;
  }
}

window.dhikrBench = dhikrBench;
