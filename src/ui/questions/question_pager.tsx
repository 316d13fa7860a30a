import { type Dispatch, type SetStateAction, useRef } from "react";
import { formatDurationClockText } from "../../dates/duration_clock_text";
import { text } from "../../l10n/texts";
import { Countdown } from "../controls/countdown";
import { Icon, type IconName } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import { Pager } from "../lists/pager";
import type { AnswersHolder } from "./answers_holder";
import type { Question } from "./question";
import { QuestionPage } from "./question_page";
import styles from "./question_pager.module.css";
import { questionTitle } from "./question_title";

interface QuestionPagerProps {
  questions: readonly Question[];
  answers: AnswersHolder;
  /** The place of the question shown, from 0 on. */
  selected: number;
  onSelect: Dispatch<SetStateAction<number>>;
  /** Nothing or 0 is no limit. It is read when the pager is first shown. */
  secondsLeft?: number;
  /** The time has run out; choices take no taps any more. */
  onTimeUp: () => void;
  /** Opens the sheet of all questions. */
  onOverview: () => unknown;
  /** Stands on the last question in place of the way to the next. */
  endLabel: string;
  onEnd: () => unknown;
}

/** The questions of an exam or a competition, one a page, with the clock. An answer turns to the next one. */
export function QuestionPager({
  questions,
  answers,
  selected,
  onSelect,
  secondsLeft = 0,
  onTimeUp,
  onOverview,
  endLabel,
  onEnd,
}: QuestionPagerProps) {
  const last = questions.length - 1;
  const endTime = () => {
    answers.end();
    onTimeUp();
  };
  const pages = useRef<HTMLDivElement>(null);
  const turnFrom = (page: number) => {
    // The second half of a double tap must not answer the next question.
    pages.current?.animate({ pointerEvents: ["none", "none"] }, 400);
    // The user may have turned the page himself while the answer was under way.
    onSelect((shown) => (shown === page ? Math.min(page + 1, last) : shown));
  };
  const question = questions[selected];
  return (
    <div className={styles.pager}>
      <div className={styles.head}>
        <h2>{question && questionTitle(question, questions.length)}</h2>
        {secondsLeft > 0 && (
          <p className={styles.clock}>
            <Icon name="clock" size={16} />
            {text("remaining_time")}
            <strong>
              <Countdown seconds={secondsLeft} format={formatMinutes} onEnd={endTime} />
            </strong>
          </p>
        )}
      </div>
      <div ref={pages} className={styles.pages}>
        <Pager
          count={questions.length}
          selected={selected}
          onSelect={onSelect}
          renderPage={(page) => (
            <QuestionPage question={questions[page]!} answers={answers} onAnswered={() => turnFrom(page)} />
          )}
        />
      </div>
      <nav className={styles.bar}>
        <Step
          icon="arrow_right"
          label={text("previous_question")}
          disabled={selected <= 0}
          onPress={() => onSelect(selected - 1)}
        />
        <Step icon="document_2" label={text("questions")} onPress={onOverview} />
        {selected < last ? (
          <Step
            icon="arrow_left"
            iconAtEnd
            label={text("next_question")}
            onPress={() => onSelect(selected + 1)}
          />
        ) : (
          <Step icon="tick_circle" iconAtEnd label={endLabel} onPress={onEnd} />
        )}
      </nav>
    </div>
  );
}

const formatMinutes = (seconds: number) => formatDurationClockText(seconds * 1000, true);

interface StepProps {
  icon: IconName;
  iconAtEnd?: boolean;
  label: string;
  disabled?: boolean;
  onPress: () => unknown;
}

const Step = ({ icon, iconAtEnd, label, ...pressable }: StepProps) => (
  <Pressable {...pressable} className={styles.step} radius={15} data-icon-at-end={iconAtEnd || undefined}>
    <Icon name={icon} size={20} />
    <span>{label}</span>
  </Pressable>
);
