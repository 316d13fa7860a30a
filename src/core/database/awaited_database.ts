import { Notifier } from "../state/notifier";

/** What is there sooner needs no word about it. */
const patience = 1500;

/** While somebody waits for a database: how much of it has come to the phone, from 0 to 1. Otherwise nothing. */
export const awaitedShare = new Notifier<number | undefined>(undefined);

const shares = new Map<string, number>();
const awaited = new Set<string>();

function tell(): void {
  const latest = [...awaited].at(-1);
  awaitedShare.value = latest === undefined ? undefined : (shares.get(latest) ?? 0);
}

export function noteShare(name: string, share: number): void {
  shares.set(name, share);
  tell();
}

/** Waits for a database that somebody needs now. */
export async function awaitDatabase(name: string, ready: Promise<void>): Promise<void> {
  const telling = setTimeout(() => {
    awaited.add(name);
    tell();
  }, patience);
  try {
    await ready;
  } finally {
    clearTimeout(telling);
    if (awaited.delete(name)) tell();
  }
}
