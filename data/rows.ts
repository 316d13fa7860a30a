import type { Statement } from "../src/platform/database/database";

export const createTables = (tables: Readonly<Record<string, string>>): Statement[] =>
  Object.entries(tables).map(([table, columns]) => ({ sql: `CREATE TABLE ${table} (${columns})` }));
