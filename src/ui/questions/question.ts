export interface QuestionChoice {
  readonly id: number;
  /** Its place among the choices, from 1 on. */
  readonly number: number;
  readonly text: string;
}

/** One question of an exam or a competition, with the answers to choose from. */
export interface Question {
  readonly id: number;
  /** Its place among the questions, from 1 on, whatever the service counts by. */
  readonly number: number;
  readonly text: string;
  /** The points that it is worth. */
  readonly score?: number;
  readonly choices: readonly QuestionChoice[];
}
