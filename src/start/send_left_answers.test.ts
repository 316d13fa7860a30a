import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../service/start_test_session";
import { listFormDrafts, storeFormDraft } from "../core/session/form_drafts";
import { CompetitionRepository } from "../features/competitions/competition_repository";
import { sendLeftAnswers } from "./send_left_answers";

it("sends the answers that an earlier version has kept, if there is still time for them", async () => {
  const { behave } = await startSignedInTestSession();
  const competitions = new CompetitionRepository();
  const [{ questions }, other] = [await competitions.readQuestions(1), await competitions.readQuestions(2)];
  const [first, second] = questions.map(({ id, choices }) => [id, choices[0]!.id] as const);
  // Only the word that it had arrived was lost.
  await competitions.sendAnswer(...first!);
  const end = Date.now() + 60_000;
  await storeFormDraft("competition 1", { end, choices: Object.fromEntries([first!, second!]) });
  const late = other.questions.at(-1)!;
  await storeFormDraft("competition 2", { end: end - 120_000, choices: { [late.id]: late.choices[0]!.id } });
  await behave({ failing: ["addAnswer"] });
  await expect(sendLeftAnswers()).rejects.toThrow();
  await behave({});
  await sendLeftAnswers();
  const { chosen } = await competitions.readQuestions(1);
  expect([...chosen].map(([question, { id }]) => [question, id])).toEqual([first, second]);
  expect((await competitions.readQuestions(2)).chosen).toEqual(other.chosen);
  expect(listFormDrafts()).toEqual([]);
});
