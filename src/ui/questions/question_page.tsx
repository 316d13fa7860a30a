import { text } from "../../l10n/texts";
import { doubleTapEnd } from "../controls/double_tap";
import { Icon } from "../controls/icon";
import { markLatin } from "../controls/mark_latin";
import { Pressable } from "../controls/pressable";
import { Spinner } from "../controls/spinner";
import { useHolderState } from "../screen/use_holder";
import type { AnswersHolder } from "./answers_holder";
import type { Question, QuestionChoice } from "./question";
import styles from "./question_page.module.css";

interface QuestionPageProps {
  question: Question;
  answers: AnswersHolder;
  /** The service has taken the answer. Where one was taken back, its question stays in view. */
  onAnswered: () => void;
}

export function QuestionPage({ question, answers, onAnswered }: QuestionPageProps) {
  const { chosen, sending, failed, isOver } = useHolderState(answers);
  const isIn = (choices: typeof chosen, choice: QuestionChoice) => choices.get(question.id)?.id === choice.id;
  const choose = async (choice: QuestionChoice) => {
    if (await answers.answer(question.id, choice)) onAnswered();
  };
  return (
    <article className={styles.page}>
      <p className={styles.text}>{markLatin(question.text)}</p>
      {question.score !== undefined && (
        <p className={styles.score}>
          <Icon name="document_2" size={15} color="var(--accent-teal)" />
          {`${text("question_point")}: ${question.score}`}
        </p>
      )}
      {question.choices.map((choice) => {
        const isChosen = isIn(chosen, choice);
        return (
          <Pressable
            key={choice.id}
            className={styles.choice}
            radius={15}
            aria-pressed={isChosen}
            aria-busy={isIn(sending, choice)}
            disabled={isOver}
            // A second tap takes an answer back, so the second half of a double tap must not count.
            onPress={() => Promise.all([choose(choice), doubleTapEnd()])}
          >
            <span>
              {choice.number}. {markLatin(choice.text)}
            </span>
            {isIn(sending, choice) ? (
              <Spinner color="currentColor" />
            ) : isIn(failed, choice) ? (
              <Icon name="refresh" size={20} label={text("try_again")} />
            ) : (
              isChosen && <Icon name="tick_square" size={24} />
            )}
          </Pressable>
        );
      })}
    </article>
  );
}
