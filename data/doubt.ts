import type { Statement } from "../src/platform/database/database";
import { createTables } from "./rows";

/** Empty: the first sync brings the doubts. */
export const buildDoubt = (): Statement[] =>
  createTables({
    doubts: `id INTEGER PRIMARY KEY, category_id INTEGER,
      questionText TEXT, enQuestionText TEXT, arQuestionText TEXT, urQuestionText TEXT,
      answerText TEXT, enAnswerText TEXT, arAnswerText TEXT, urAnswerText TEXT,
      answerVoice TEXT, answerVoice_128 TEXT, isAnswered BOOLEAN, status BOOLEAN`,
    doubt_categories:
      "id INTEGER PRIMARY KEY, name TEXT, arName TEXT, enName TEXT, urName TEXT, status INTEGER, count INTEGER",
  });
