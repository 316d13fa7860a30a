import { beforeEach, expect, it } from "vitest";
import { type Database, DatabaseError } from "./database";
import type { DatabaseEngine } from "./database_engine";
import { EngineDatabase } from "./engine_database";
import { openMemoryEngine } from "./open_memory_engine";

let engine: DatabaseEngine;
let database: Database;

beforeEach(async () => {
  engine = await openMemoryEngine();
  database = new EngineDatabase(engine, () => "a.db", "create");
  await database.execute("CREATE TABLE words (id INTEGER PRIMARY KEY, text TEXT UNIQUE, note TEXT)");
});

it("binds values and gives rows back", async () => {
  const text = `"'; DROP TABLE words; --`;
  expect(await database.execute("INSERT INTO words (text) VALUES (?)", [text])).toEqual({
    changes: 1,
    lastInsertId: 1,
  });
  expect(await database.query("SELECT * FROM words WHERE text = ?", [text])).toEqual([
    { id: 1, text, note: null },
  ]);
});

it("runs all statements of a transaction or none", async () => {
  const insert = (text: string, note?: string) => ({
    sql: "INSERT INTO words (text, note) VALUES (?, ?)",
    values: note === undefined ? [text] : [text, note],
  });
  await database.transaction([insert("one", "first"), insert("two")]);
  await expect(database.transaction([insert("three"), insert("one")])).rejects.toThrow(DatabaseError);
  expect(await database.query("SELECT text, note FROM words ORDER BY id")).toEqual([
    { text: "one", note: "first" },
    { text: "two", note: null },
  ]);
});

it("stores a whole database under a free name only, and nothing that is none", async () => {
  const copy = await engine.readFile("a.db");
  await expect(engine.addFile("a.db", copy)).rejects.toThrow("exists already");
  await expect(engine.addFile("b.db", new Blob(["<!doctype html>".repeat(100)]))).rejects.toThrow(
    DatabaseError,
  );
  await engine.addFile("c.db", copy);
  expect(await engine.listFiles()).toEqual(["a.db", "c.db"]);
  await engine.removeFile("c.db");
  const removed = new EngineDatabase(engine, () => "c.db", "write");
  await expect(removed.query("SELECT 1")).rejects.toThrow("no such database");
});
