import { spellNumberInAppLanguage } from "../../l10n/spell_number_in_app_language";
import { text } from "../../l10n/texts";
import { Icon, type IconName } from "../controls/icon";
import { markLatin } from "../controls/mark_latin";
import { TapCard } from "../controls/tap_card";
import { List } from "../lists/list";
import { useHolderState } from "../screen/use_holder";
import type { AnswersHolder } from "./answers_holder";
import type { Question, QuestionChoice } from "./question";
import { questionTitle } from "./question_title";
import styles from "./questions_sheet.module.css";

interface QuestionsSheetProps {
  questions: readonly Question[];
  answers: AnswersHolder;
  onPick: (question: Question) => void;
}

/** All questions of an exam or a competition, each with the answer given so far. */
export function QuestionsSheet({ questions, answers, onPick }: QuestionsSheetProps) {
  const { chosen } = useHolderState(answers);
  return (
    <List
      label={text("questions")}
      items={questions}
      itemKey={({ id }) => id}
      renderItem={(question) => {
        const title = questionTitle(question, questions.length);
        return (
          <TapCard label={title} padding="16px" onPress={() => onPick(question)}>
            <div className={styles.card}>
              <h2 className={styles.title}>{title}</h2>
              <p className={styles.text}>{markLatin(question.text)}</p>
              <Answer choice={chosen.get(question.id)} />
            </div>
          </TapCard>
        );
      }}
      gap={15}
      inset={22}
    />
  );
}

const Answer = ({ choice }: { choice?: QuestionChoice }) => (
  <div className={styles.answer} data-given={choice !== undefined}>
    <Label icon="document_2">
      {choice ? `${text("option")} ${spellNumberInAppLanguage(choice.number)}` : text("no_answer")}
    </Label>
    <Label icon={choice ? "tick_circle" : "cross_circle"}>{text(choice ? "answered" : "not_answered")}</Label>
  </div>
);

const Label = ({ icon, children }: { icon: IconName; children: string }) => (
  <span className={styles.label}>
    <Icon name={icon} size={16} />
    {children}
  </span>
);
