import type { Account } from "./accounts";
import { Refusal } from "./refusal";

interface Mark {
  readonly _id: string;
  readonly user: string;
  /** As its key names it: "content_id" stands for a content. */
  readonly key: string;
  readonly item: number;
}

/** The likes or the bookmarks of all users, the newest first. */
export class Marks {
  #marks: readonly Mark[] = [];
  #lastId = 0;

  find(user: Account, key: string, item: number): Mark | undefined {
    return this.#marks.find((mark) => mark.user === user.key && mark.key === key && mark.item === item);
  }

  /** The items of a kind that a user has marked. */
  itemsOf(user: Account, key: string): number[] {
    return this.#marks.filter((mark) => mark.user === user.key && mark.key === key).map(({ item }) => item);
  }

  count(key: string, item: number): number {
    return this.#marks.filter((mark) => mark.key === key && mark.item === item).length;
  }

  add(user: Account, key: string, item: number): Mark {
    const known = this.find(user, key, item);
    if (known) return known;
    this.#lastId += 1;
    const mark = { _id: this.#lastId.toString(16).padStart(24, "0"), user: user.key, key, item };
    this.#marks = [mark, ...this.#marks];
    return mark;
  }

  remove(user: Account, id: string | undefined): void {
    const mark = this.#marks.find(({ _id }) => _id === id);
    if (!mark) throw new Refusal(404, "پیدا نشد.");
    if (mark.user !== user.key) throw new Refusal(403, "این مورد متعلق به کاربر دیگری است.");
    this.#marks = this.#marks.filter((other) => other !== mark);
  }
}
