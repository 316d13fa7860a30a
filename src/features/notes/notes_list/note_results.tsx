import { List } from "../../../ui/lists/list";
import type { Note } from "../records/note";
import { NoteCard } from "./note_card";

export const NoteResults = ({ notes }: { notes: readonly Note[] }) => (
  <List
    items={notes}
    itemKey={({ id }) => id}
    renderItem={(note) => <NoteCard note={note} />}
    gap={10}
    inset={22}
    rowHeight={140}
  />
);
