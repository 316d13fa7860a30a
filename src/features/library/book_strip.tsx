import type { ReactNode } from "react";
import type { LoadState } from "../../core/state/load_state";
import { Placeholder } from "../../ui/lists/placeholder";
import { Strip } from "../../ui/lists/strip";
import { BookTile } from "./book_tile";
import type { Book } from "./records/book";

interface BookStripProps {
  state: LoadState<readonly Book[]>;
  title: ReactNode;
}

/** Books side by side under their title. Without any, or when they don't come, there is no strip. */
export function BookStrip({ state, title }: BookStripProps) {
  if (state.status === "error" || (state.status === "success" && state.data.length === 0)) return null;
  return (
    <section>
      {title}
      <Strip itemWidth={130} gap={10}>
        {state.status === "success"
          ? state.data.map((book) => (
              <li key={book.id}>
                <BookTile book={book} />
              </li>
            ))
          : [1, 2, 3, 4, 5].map((place) => (
              <li key={place}>
                <Placeholder shape="bookCard" />
              </li>
            ))}
      </Strip>
    </section>
  );
}
