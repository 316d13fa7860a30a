import type { DatabaseEngine } from "../../platform/database/database_engine";
import { documentsFolder, type PrivateFiles } from "../../platform/files/private_files";
import { handleGlobalException } from "../logging/handle_global_exception";

const legacyPath = `${documentsFolder}/velmorvm_user_database.db`;

/**
 * Puts the user's database of an earlier app in the place of the application database. A database that is already
 * there is kept under a name of its own. A file that is no database stays where it is.
 */
export async function moveLegacyUserDatabase(
  engine: DatabaseEngine,
  files: PrivateFiles,
  target: string,
): Promise<void> {
  const legacy = await files.read(legacyPath);
  if (!legacy || !(await isDatabase(engine, legacy))) return;
  const names = await engine.listFiles();
  if (names.includes(target)) {
    let number = 1;
    while (names.includes(backupName(target, number))) number += 1;
    await engine.addFile(backupName(target, number), await engine.readFile(target));
    await engine.removeFile(target);
  }
  await engine.addFile(target, legacy);
  await files.remove(legacyPath);
}

const backupName = (target: string, number: number): string => target.replace(/\.db$/, `.backup${number}.db`);

async function isDatabase(engine: DatabaseEngine, content: Blob): Promise<boolean> {
  try {
    await engine.inspect(content);
    return true;
  } catch (error) {
    handleGlobalException(error);
    return false;
  }
}
