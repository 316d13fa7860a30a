import type { Account } from "../accounts";
import type { StandIn } from "../stand_in";
import { writeMoment, writeSentTime } from "../write_moment";

type Sent = Readonly<Record<string, unknown>>;

interface Item {
  readonly id: number;
  values: Sent;
  readonly createdAt: number;
  changedAt: number;
  deletedAt?: number;
}

/** What phones send, kept for the user's other phones. */
export function addNoteRoutes(service: StandIn): void {
  addSync(service, {
    path: "note/noteApi/syncNotes",
    kind: "note",
    keys: ["createdNotes", "editedNotes", "deletedNotes", "mobileCreatedNotes"],
    write: ({ title, text, reminderDate }) => ({ title, text, reminderDateObj: writeTime(reminderDate) }),
  });
  addSync(service, {
    path: "note/reminderApi/syncReminders",
    kind: "reminder",
    keys: ["createdReminder", "editedReminder", "deletedReminder", "mobileCreatedReminder"],
    write: ({ title, color, description, location, link, reminderCategory_id, date }) => ({
      ...{ title, color, location, link, reminderCategory_id },
      descrption: description,
      dateObj: writeTime(date),
    }),
  });
}

interface Synced {
  readonly path: string;
  readonly kind: string;
  readonly keys: readonly [created: string, edited: string, deleted: string, answered: string];
  readonly write: (values: Sent) => object;
}

function addSync(service: StandIn, { path, kind, keys, write }: Synced): void {
  const [created, edited, deleted, answered] = keys;
  const itemsOf = new Map<Account, Item[]>();
  let lastId = 0;
  service.post(path, async (context) => {
    const account = service.requireAccount(context);
    const body = await context.req.json<Record<string, Sent[]> & { lastUpdate: number }>();
    const items = itemsOf.get(account) ?? [];
    itemsOf.set(account, items);
    const now = Date.now();
    const isNews = (time = 0) => time > body.lastUpdate;
    const edits = new Map(body[edited]?.map((values) => [values.id, values]));
    const deletes = body[deleted] ?? {};
    const describe = (item: Item) => ({
      id: item.id,
      ...write(item.values),
      createdAtObj: writeTime(item.values.createdAt) ?? writeMoment(item.createdAt),
      modifiedAtObj: writeTime(item.values.modifiedAt) ?? writeMoment(item.changedAt),
    });

    // Before the request's own changes are in. Nothing that was deleted comes back by an edit.
    const isEdited = (item: Item) => item.deletedAt === undefined && edits.has(item.id);
    const others = items.filter((item) => !isEdited(item) && !(item.id in deletes));
    const alive = others.filter((item) => item.deletedAt === undefined);
    const answer = {
      // The newest first.
      serverCreates: alive
        .filter((item) => isNews(item.createdAt))
        .map(describe)
        .toReversed(),
      serverUpdates: alive.filter((item) => !isNews(item.createdAt) && isNews(item.changedAt)).map(describe),
      serverDeletes: others
        .filter((item) => isNews(item.deletedAt))
        .map(({ id, deletedAt }) => ({ id, deletedAtObj: writeMoment(deletedAt!) })),
    };

    for (const item of items) {
      if (isEdited(item))
        Object.assign(item, { values: { ...item.values, ...edits.get(item.id) }, changedAt: now });
      if (item.id in deletes) item.deletedAt = now;
    }
    const added = (body[created] ?? []).map((values) => {
      lastId += 1;
      return { id: lastId, values, createdAt: now, changedAt: now };
    });
    items.push(...added);
    if (added.length + edits.size + Object.keys(deletes).length > 0) service.devices.flag(account, kind);
    return {
      ...answer,
      [answered]: added.map((item) => ({ ...describe(item), mobile_id: item.values.mobile_id })),
    };
  });
}

const writeTime = (time: unknown) => (typeof time === "string" ? writeSentTime(time) : null);
