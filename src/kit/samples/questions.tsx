/*
 * Runs a question pager and a sheet of the same questions on one shared answers holder and one
 * selected place. Answers go to a local `send` that waits and then confirms or refuses, and
 * picking a question in the sheet moves the pager.
 */
import { useState } from "react";
import { AnswersHolder } from "../../ui/questions/answers_holder";
import { QuestionPager } from "../../ui/questions/question_pager";
import { QuestionsSheet } from "../../ui/questions/questions_sheet";
import { useHolder } from "../../ui/screen/use_holder";
import type { SampleGroup } from "../sample_group";
import { wait } from "../wait";

/**
 * The right choice is the second one: for factor 7 the text asks 7 times 2, and the choices are 7,
 * 14, 21 and 28. Choice ids run from 0 to 15 without repeating across questions.
 */
const questions = [7, 12, 30, 60].map((factor, place) => ({
  id: place + 10,
  number: place + 1,
  text: `در پرسش Q${factor}، ${factor} ضرب در ${place + 2} چند است؟`,
  score: 5,
  choices: [0, 1, 2, 3].map((more) => ({
    id: place * 4 + more,
    number: more + 1,
    text: `${factor * (place + 1 + more)}`,
  })),
}));

/** The third question refuses its answers; a second tap takes an answer back. */
async function send(question: number, _choice: unknown, shouldHold: boolean): Promise<boolean> {
  await wait(600);
  // This 12 is the id of the third question (place 2 plus 10), not the factor 12 in the second.
  if (question === 12) throw new Error("refused");
  return shouldHold;
}

function Questions() {
  const answers = useHolder(() => new AnswersHolder(send));
  const [selected, select] = useState(0);
  const [said, say] = useState("");
  return (
    <>
      <div style={{ height: 620 }}>
        <QuestionPager
          questions={questions}
          answers={answers}
          selected={selected}
          onSelect={select}
          secondsLeft={90}
          onTimeUp={() => say("Time is up")}
          onOverview={() => say("Overview")}
          endLabel="پایان"
          onEnd={() => say("End")}
        />
      </div>
      <output dir="ltr">{said}</output>
      <div style={{ height: 400 }}>
        <QuestionsSheet
          questions={questions}
          answers={answers}
          onPick={({ id }) => select(questions.findIndex((question) => question.id === id))}
        />
      </div>
    </>
  );
}

export const samples: SampleGroup = { Questions: () => <Questions /> };
