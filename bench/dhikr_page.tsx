import { useState } from "react";
import { createRoot } from "react-dom/client";
import { insertRows } from "../src/core/database/insert_rows";
import { openApplicationDatabase } from "../src/core/database/open_databases";
import { browserHistory } from "../src/core/navigation/browser_history";
import { appNavigator } from "../src/core/navigation/navigation";
import { Navigator } from "../src/core/navigation/navigator";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { CounterScreen } from "../src/features/dhikr/counter/counter_screen";
import { CounterHolder } from "../src/features/dhikr/counting/counter_holder";
import { registerCoreServices } from "../src/start/register_core_services";
import { CheckBox } from "../src/ui/inputs/check_box";
import { NavigatorView } from "../src/ui/screen/navigator_view";
import "../src/ui/theme/global.css";
import { ThemeController } from "../src/ui/theme/theme_controller";
import { compare, nextPicture } from "./compare";

serviceRegistry.registerInstanceIfAbsent(ThemeController, new ThemeController());
serviceRegistry.registerInstanceIfAbsent(Navigator, new Navigator(browserHistory));
await registerCoreServices();

/** Lies over the counter's top bar, so that its tick is drawn as well. */
function Box() {
  const [isOn, setIsOn] = useState(false);
  return <CheckBox label="box" checked={isOn} onChange={setIsOn} />;
}

appNavigator().open("screen", "start", undefined);
createRoot(document.getElementById("root")!).render(
  <>
    <NavigatorView resolveScreen={(name) => (name === "start" ? () => null : CounterScreen)} />
    <div style={{ position: "absolute", insetBlockStart: 0, insetInlineStart: "40%" }}>
      <Box />
    </div>
  </>,
);

const database = await openApplicationDatabase();
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
const middle = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;
const shownNumber = () => {
  const output = document.querySelector<HTMLElement>("output");
  return output && getComputedStyle(output).visibility === "visible" ? output.textContent : undefined;
};

async function open(): Promise<number> {
  const start = performance.now();
  appNavigator().openScreenNamed("counter_screen");
  while (shownNumber() === undefined) await nextPicture();
  return performance.now() - start;
}

async function leave(): Promise<void> {
  appNavigator().back();
  while (document.querySelector("output")) await nextPicture();
  await pause(50);
}

const dhikrBench = {
  async measureStoring(): Promise<number> {
    const counter = new CounterHolder();
    await counter.load();
    const ratios: number[] = [];
    for (let round = 0; round < 7; round += 1) {
      counter.reset();
      for (let tap = 0; tap < 200; tap += 1) {
        counter.tap();
        await pause(4);
      }
      const start = performance.now();
      const sql = "SELECT count FROM recitations_history ORDER BY id DESC LIMIT 1";
      while ((await database.query<{ count: number }>(sql))[0]?.count !== 200);
      const stored = performance.now();
      await pause(100);
      const before = performance.now();
      await database.execute("UPDATE recitations_history SET count = ?", [round]);
      ratios.push((stored - start) / (performance.now() - before));
    }
    return middle(ratios);
  },

  async measureTap(): Promise<number> {
    await open();
    const button = document.querySelector("[data-variant=dhikr] button")!;
    const box = document.querySelector<HTMLElement>("input[type=checkbox]")!;
    const tap = async () => {
      const before = shownNumber();
      button.dispatchEvent(new PointerEvent("pointerup", { bubbles: true, button: 0 }));
      await nextPicture();
      if (shownNumber() === before) throw new Error("The tap was not drawn");
    };
    const tick = async () => {
      box.click();
      await nextPicture();
    };
    const ratio = await compare(tap, tick);
    await leave();
    return ratio;
  },

  async measureOpening(): Promise<number> {
    const empty = [{ sql: "DELETE FROM recitations_history" }, { sql: "DELETE FROM recitations" }];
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
    const timeOpenings = async (content: typeof full) => {
      await database.transaction(content);
      const times: number[] = [];
      for (let round = 0; round < 5; round += 1) {
        times.push(await open());
        await leave();
      }
      return middle(times);
    };
    await timeOpenings(empty);
    const ratios: number[] = [];
    for (let round = 0; round < 5; round += 1) {
      ratios.push((await timeOpenings(full)) / (await timeOpenings(empty)));
    }
    return middle(ratios);
  },
};

declare global {
  interface Window {
    dhikrBench: typeof dhikrBench;
  }
}

window.dhikrBench = dhikrBench;
