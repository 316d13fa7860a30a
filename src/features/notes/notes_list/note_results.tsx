import type { ReactNode } from "react";
import { List } from "../../../ui/lists/list";
import type { Note } from "../records/note";
import { NoteCard } from "./note_card";

interface NoteResultsProps {
  notes: readonly Note[];
  /** Shown when there are none. */
  empty: ReactNode;
  header?: ReactNode;
}

export const NoteResults = ({ notes, empty, header }: NoteResultsProps) =>
  notes.length === 0 ? (
    empty
  ) : (
    <List
      items={notes}
      itemKey={({ id }) => id}
      renderItem={(note) => <NoteCard note={note} />}
      header={header}
      gap={10}
      inset={22}
      rowHeight={140}
    />
  );
