import { expect, it } from "vitest";
import { EngineDatabase } from "../../platform/database/engine_database";
import { openMemoryEngine } from "../../platform/database/open_memory_engine";
import { isUniqueConstraintError } from "./is_unique_constraint_error";
import { tableHasMatchingRows } from "./table_has_matching_rows";

it("finds rows by bound values and takes nothing but names of tables and columns", async () => {
  const database = new EngineDatabase(await openMemoryEngine(), () => "a.db", "create");
  await database.execute("CREATE TABLE cities (id INTEGER, name TEXT UNIQUE)");
  expect(await tableHasMatchingRows(database, "cities")).toBe(false);
  const insertion = "INSERT INTO cities VALUES (5, 'قم')";
  await database.execute(insertion);
  expect(await tableHasMatchingRows(database, "cities")).toBe(true);
  expect(await tableHasMatchingRows(database, "cities", { id: 5, name: "قم" })).toBe(true);
  expect(await tableHasMatchingRows(database, "cities", { id: 5, name: "' OR 1 --" })).toBe(false);
  await expect(tableHasMatchingRows(database, "cities; DROP TABLE cities")).rejects.toThrow("Not the name");
  await expect(tableHasMatchingRows(database, "cities", { "1 OR id": 0 })).rejects.toThrow("Not the name");

  const error = await database.execute(insertion).catch((error: unknown) => error);
  expect(
    [undefined, "cities.NAME", "cities.id"].map((column) => isUniqueConstraintError(error, column)),
  ).toEqual([true, true, false]);
});
