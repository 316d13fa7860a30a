/*
 * Fills the app's own database with made-up notes and reminders and gives back how the app's work
 * on them compares with a smaller or plainer job. The app is started and the database opened
 * before `notesBench` is put on the window, so its methods can use both at once. `now` is read
 * once, and all rows are dated from it.
 */
import { insertRows } from "../src/core/database/insert_rows";
import { openApplicationDatabase } from "../src/core/database/open_databases";
import { countReminders } from "../src/features/notes/data/count_reminders";
import { repeatRuleToText } from "../src/features/notes/records/repeat_rule";
import { startApp, timeScreen } from "./app_screens";
import { compare, compareTimes } from "./compare";

await startApp();
const database = await openApplicationDatabase();
const dayTime = 86_400_000;
const now = Date.now();

const notesBench = {
  measureNotes(): Promise<number> {
    const open = (count: number) => async () => {
      const notes = Array.from({ length: count }, (_, place) => [
        `یادداشت ${place + 1}`,
        "چند کلمه دربارهٔ آنچه نباید فراموش شود. ".repeat(1 + (place % 20)),
        now,
        now,
      ]);
      // Clears the table first, so the list holds exactly `count` notes whichever size ran before.
      // Only the time from `timeScreen` is returned, so this filling is not counted.
      await database.transaction([
        { sql: "DELETE FROM notes" },
        ...insertRows("notes", ["title", "description", "createdAt", "updatedAt"], notes),
      ]);
      return timeScreen("NotesListScreen", undefined, "li");
    };
    return compareTimes(open(2000), open(10));
  },

  async measureCounts(): Promise<number> {
    const modes = ["daily", "weekly", "monthly", "yearly"] as const;
    const reminders = Array.from({ length: 1000 }, (_, place) => {
      // Every fifth reminder repeats, 200 of the 1,000, going through the modes in turn: place 5
      // is weekly, place 20 daily again.
      const mode = place % 5 === 0 ? modes[(place / 5) % 4] : undefined;
      const rule = mode && repeatRuleToText({ mode, weekdays: [1, 4], end: "forever" });
      // From 300 days ago (place 0) to 99 days ahead (place 399), then over again.
      const time = now + ((place % 400) - 300) * dayTime;
      return [`یادآور ${place + 1}`, "چند کلمه دربارهٔ آن", time, rule ?? null, now, now];
    });
    const columns = ["title", "description", "reminderTime", "repeatSettings", "createdAt", "updatedAt"];
    await database.transaction(insertRows("reminders", columns, reminders));
    return compare(countReminders, () => database.query("SELECT * FROM reminders"));
  },
};

declare global {
  interface Window {
    notesBench: typeof notesBench;
  }
}

window.notesBench = notesBench;
