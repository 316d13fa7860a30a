import { DatabaseError } from "../../platform/database/database";

const pattern = /UNIQUE constraint failed: (.*)/;

/** Whether a row was refused because another has the same value; of the named column, when one is given. */
export function isUniqueConstraintError(error: unknown, column = ""): boolean {
  const columns = error instanceof DatabaseError ? pattern.exec(error.message)?.[1] : undefined;
  return columns?.toLowerCase().startsWith(column.toLowerCase()) ?? false;
}
