import { spellNumberInAppLanguage } from "../../../l10n/spell_number_in_app_language";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { questionTitle } from "../../../ui/questions/question_title";
import type { SolvedQuestion } from "../records/solved_question";
import styles from "./solved_question_card.module.css";

export function SolvedQuestionCard({ question, count }: { question: SolvedQuestion; count: number }) {
  const { score, choices, rightChoice, userAnswer } = question;
  const isRight = userAnswer?.isRight ?? false;
  return (
    <article className={styles.card}>
      <div className={styles.head}>
        <h2>{questionTitle(question, count)}</h2>
        {score !== undefined && (
          <span className={styles.label}>
            <Icon name="document_2" size={16} color="var(--accent-teal)" />
            {`${text("question_point")}: ${score}`}
          </span>
        )}
      </div>
      <p className={styles.text}>{markLatin(question.text)}</p>
      <div className={styles.summary}>
        {rightChoice && (
          <span className={styles.label}>
            <Icon name="tick_square" size={18} color="var(--accent-teal)" />
            {`${text("option")} ${rightChoice.number} ${text("correct")}`}
          </span>
        )}
        <span className={styles.label}>
          <Icon
            name={isRight ? "tick_square" : "close_square"}
            size={18}
            color={isRight ? "var(--accent-teal)" : "#ff6e89"}
          />
          {userAnswer
            ? `${text("your_selected_option")} ${spellNumberInAppLanguage(userAnswer.number)}`
            : text("no_option_selected")}
        </span>
      </div>
      {choices.map((choice) => {
        const isChosen = choice.id === userAnswer?.id;
        const icon = choice.isRight ? (userAnswer ? "tick_square" : "plus_mins") : isChosen && "close_square";
        return (
          <p
            key={choice.id}
            className={styles.choice}
            data-is={choice.isRight ? "right" : isChosen ? "wrong" : undefined}
          >
            <span>
              {choice.number}. {markLatin(choice.text)}
            </span>
            {icon && <Icon name={icon} size={24} />}
          </p>
        );
      })}
    </article>
  );
}
