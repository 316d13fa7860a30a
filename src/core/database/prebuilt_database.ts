/** A database whose file comes ready made, under a name that carries its version. */
export interface PrebuiltDatabase {
  readonly name: `${string}.db`;
  /** Without one, the version is that of the package which the user has downloaded. */
  readonly version?: number;
  readonly isReadOnly: boolean;
}

/** "quran.db" of version 33 lies in "quran.v33.db". */
export function versionedDatabaseFileName({ name }: PrebuiltDatabase, version: number): string {
  const dot = name.lastIndexOf(".");
  return `${name.slice(0, dot)}.v${version}${name.slice(dot)}`;
}

/** The database and the version that a file belongs to; version 0 when its name tells none. */
export function parseDatabaseFileName(file: string): { name: string; version: number } {
  const pieces = file.split(".");
  if (pieces.length < 3) return { name: file, version: 0 };
  const version = /^.(\d+)$/.exec(pieces.at(-2)!)?.[1];
  return { name: `${pieces[0]}.${pieces.at(-1)}`, version: Number(version ?? 0) };
}
