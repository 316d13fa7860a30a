import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import { readAnswerItem, readAnswerList } from "../../../core/api/read_answer";
import { doOnce, warnOfDouble } from "../../../core/api/unanswered";
import { serviceRegistry } from "../../../core/registry/service_registry";
import type { Page } from "../../../ui/lists/paged_items";
import type { ItemRef } from "../item_ref";
import { type Comment, readComment } from "./comment";

export class CommentRepository {
  readonly #client = serviceRegistry.get(ApiClient);
  readonly #item: ItemRef;

  constructor(item: ItemRef) {
    this.#item = item;
  }

  /** The newest first, or those written before `lastTime`. */
  async readPage(lastTime: number | null, signal?: AbortSignal): Promise<Page<Comment, number>> {
    const { kind: type, id: node_id } = this.#item;
    const url = buildApiUrl("comment/commentApi/showComment/", { lang: true });
    // The service wants the word where there is no time.
    const query = { type, node_id, lastTime: lastTime ?? "null" };
    const data = (await this.#client.getApiRequest(url, { query, signal })).json.record("data");
    const items = readAnswerList(data, readComment, "comments");
    return { items, next: items.at(-1)?.timestamp };
  }

  async send(text: string, answeredId: string | undefined): Promise<Comment> {
    const { kind: type, id: node_id } = this.#item;
    const url = buildApiUrl("comment/commentApi/addComment/", { lang: true });
    const body = { type, node_id, reply_id: answeredId ?? null, text };
    const { json } = await warnOfDouble("نظرات", () => this.#client.postApiRequest(url, body));
    return readAnswerItem(json, readComment);
  }

  async remove(id: string): Promise<void> {
    const url = buildApiUrl("comment/commentApi/deactiveStatus/", { lang: true });
    await doOnce(`comment ${id}`, () => this.#client.putApiRequest(url, { id }));
  }
}
