import type { JsonRecord } from "../../../core/api/json_record";
import { ageTextFromJson } from "../../../dates/server_date_object";
import { text } from "../../../l10n/texts";

export interface Comment {
  readonly id: string;
  readonly text: string;
  readonly author: string;
  readonly authorId?: number;
  /** How long ago it was written, in words. */
  readonly age?: string;
  /** What the next page of comments is asked for with. */
  readonly timestamp?: number;
  /** All that was written under a comment, answers to answers included. Answers themselves have none. */
  readonly answers: readonly Comment[];
  /** What it answers, where that is not the comment at the top. */
  readonly answered?: Comment;
}

/** Reads a comment with the answers under it, however deep they lie, as one list. */
export function readComment(json: JsonRecord): Comment | undefined {
  const comment = readOne(json);
  if (!comment) return undefined;
  const answers: Comment[] = [];
  const found = new Set<string>();
  let level = json.records("replies", (reply) => ({ reply, answered: undefined as Comment | undefined }));
  while (level.length > 0) {
    level = level.flatMap(({ reply, answered }) => {
      const answer = readOne(reply, answered);
      if (!answer || found.has(answer.id)) return [];
      found.add(answer.id);
      answers.push(answer);
      return reply.records("replies", (next) => ({ reply: next, answered: answer }));
    });
  }
  return { ...comment, answers };
}

function readOne(json: JsonRecord, answered?: Comment): Comment | undefined {
  const id = json.text("id");
  if (id === undefined) return undefined;
  const user = json.record("user");
  const name = user.text("name") ?? user.text("username") ?? text("no_name");
  return {
    id,
    text: json.text("text") ?? "",
    author: json.flag("isExpert") ? text("expert_velmor") : name,
    authorId: user.integer("auth_id"),
    age: ageTextFromJson(json.record("createAtObj").value),
    timestamp: json.real("timestamp"),
    answers: [],
    answered: answered ?? readOne(json.record("replyComment")),
  };
}

/** The comments with a new one: at the top, or right behind what it answers. */
export function insertComment(
  comments: readonly Comment[],
  added: Comment,
  answered?: Comment,
): readonly Comment[] {
  if (!answered) return [added, ...comments];
  return comments.map((comment) => {
    if (comment.id === answered.id) return { ...comment, answers: [added, ...comment.answers] };
    const place = comment.answers.findIndex(({ id }) => id === answered.id);
    return place < 0
      ? comment
      : { ...comment, answers: comment.answers.toSpliced(place + 1, 0, { ...added, answered }) };
  });
}

/** How far above an answer a comment may have been taken away for the answer to go with it. */
const mostSteps = 4;

/** The comments without one of them and without what answers it. */
export function removeComment(comments: readonly Comment[], removedId: string): readonly Comment[] {
  const isUnder = (answer: Comment | undefined, steps: number): boolean =>
    answer !== undefined && (answer.id === removedId || (steps > 0 && isUnder(answer.answered, steps - 1)));
  return comments
    .filter(({ id }) => id !== removedId)
    .map((comment) =>
      comment.answers.some(({ id }) => id === removedId)
        ? { ...comment, answers: comment.answers.filter((answer) => !isUnder(answer, mostSteps)) }
        : comment,
    );
}
