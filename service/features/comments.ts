import type { Account } from "../accounts";
import { Refusal } from "../refusal";
import { type Comment, sampleComments } from "../samples/comments";
import type { StandIn } from "../stand_in";
import { writeMoment } from "../write_moment";

const pageSize = 15;

/** Comments on items of every kind. Each item begins with a few samples. */
export function addCommentRoutes(service: StandIn): void {
  const threads = new Map<string, Comment[]>();
  const commentsOn = (type: unknown, id: unknown): Comment[] => {
    const key = `${type} ${id}`;
    const known = threads.get(key) ?? sampleComments(key, Number(id));
    threads.set(key, known);
    return known;
  };

  service.get("comment/commentApi/showComment", ({ req }) => {
    const { type, node_id, lastTime } = req.query();
    const all = commentsOn(type, node_id).toSorted((one, other) => other.time - one.time);
    const before = lastTime === "null" ? Number.POSITIVE_INFINITY : Number(lastTime);
    const page = all.filter(({ answers, time }) => answers === null && time < before).slice(0, pageSize);
    return { comments: page.map((comment) => write(comment, all)) };
  });

  /** What users have made of some posts, and the signed-in one. */
  service.post("comment/commentApi/getPostsCommonInfoMobile", async (context) => {
    const user = context.req.header("authorization") && service.requireAccount(context);
    const { ids, type } = await context.req.json<{ ids: number[]; type: string }>();
    const key = `${type}_id`;
    const marked = (marks: StandIn["likes"]) => (user ? ids.filter((id) => marks.find(user, key, id)) : []);
    return {
      counts: ids.map((id) => ({
        id,
        likes: ((id * 37) % 1500) + 1 + service.likes.count(key, id),
        comments: commentsOn(type, id).length,
      })),
      liked: marked(service.likes),
      favourited: marked(service.bookmarks),
    };
  });

  service.post("comment/commentApi/addComment", async (context) => {
    const { id: auth_id, name } = service.requireAccount(context).profile;
    const { type, node_id, reply_id, text } = await context.req.json<Record<string, unknown>>();
    const thread = commentsOn(type, node_id);
    if (typeof text !== "string" || !text.trim()) throw new Refusal(422, "متن نظر خالی است.");
    if (reply_id !== null && !thread.some(({ id }) => id === reply_id)) {
      throw new Refusal(404, "نظری که به آن پاسخ داده‌اید حذف شده است.");
    }
    const comment: Comment = {
      id: `${type}-${node_id}-${Date.now()}-${thread.length}`,
      answers: reply_id as string | null,
      author: { auth_id, name },
      isExpert: false,
      text,
      time: Date.now(),
    };
    thread.push(comment);
    return write(comment, []);
  });

  service.put("comment/commentApi/deactiveStatus", async (context) => {
    const account = service.requireAccount(context);
    const { id } = await context.req.json<{ id: string }>();
    for (const thread of threads.values()) {
      const place = thread.findIndex((comment) => comment.id === id);
      if (place >= 0) return void remove(thread, place, account);
    }
    throw new Refusal(404, "این نظر پیدا نشد.");
  });
}

function remove(thread: Comment[], place: number, { profile }: Account): void {
  if (thread[place]!.author.auth_id !== profile.id) throw new Refusal(403, "این نظر را کس دیگری نوشته است.");
  thread.splice(place, 1);
}

/** A comment with its answers, each with its own. */
function write(comment: Comment, all: readonly Comment[]): object {
  const { id, answers, author, isExpert, text, time } = comment;
  const replies = all.filter((other) => other.answers === id).toReversed();
  return {
    id,
    reply_id: answers,
    user: author,
    isExpert,
    text,
    timestamp: time,
    createAtObj: writeMoment(time),
    replies: replies.map((reply) => write(reply, all)),
    replyComment: null,
  };
}
