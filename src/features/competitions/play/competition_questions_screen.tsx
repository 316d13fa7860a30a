import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showToastMessage } from "../../../ui/feedback/toast";
import { askWhileRunning } from "../../../ui/questions/ask_while_running";
import { QuestionPager } from "../../../ui/questions/question_pager";
import { QuestionScreen } from "../../../ui/questions/question_screen";
import { QuestionSkeleton } from "../../../ui/questions/question_skeleton";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolder } from "../../../ui/screen/use_holder";
import { CompetitionPlay } from "./competition_play";
import styles from "./competition_questions_screen.module.css";

/** Where a competition is played. Whoever leaves it may go on later, as long as there is time. */
export function CompetitionQuestionsScreen({ args: id }: { args: number }) {
  const route = useRoute();
  const [isTimeUp, setTimeUp] = useState(false);
  const play = useHolder(() => new CompetitionPlay(id, () => setTimeUp(true)));
  const [selected, select] = useState(0);

  const finish = async () => {
    if (!(await sendCovered(() => play.finish()))) return;
    route.close();
    if (play.lostAnswers)
      showToastMessage(text("competition_finish_dialog_answers_missing", play.lostAnswers));
  };
  return (
    <QuestionScreen>
      {isTimeUp ? (
        <TimeUp play={play} />
      ) : (
        <LoadedView holder={play} placeholder={<QuestionSkeleton />}>
          {({ questions, answers, secondsLeft }) => (
            <QuestionPager
              questions={questions}
              answers={answers}
              selected={selected}
              onSelect={select}
              secondsLeft={secondsLeft}
              onTimeUp={() => setTimeUp(true)}
              onOverview={async () => {
                const wish = await pushScreenRoute("QuestionsOverviewScreen", {
                  questions,
                  answers,
                  endLabel: text("end_of_competition"),
                  endQuestion: { title: text("end_of_competition"), children: text("are_you_sure_to_end") },
                });
                if (wish === "end") await finish();
                else if (wish !== undefined) select(questions.findIndex((each) => each.id === wish));
              }}
              endLabel={text("end")}
              onEnd={() =>
                askWhileRunning(answers, {
                  title: text("competition_done_dialog_question"),
                  icon: "finish",
                  iconSize: 90,
                  children: text("competition_done_dialog_cancel_message"),
                  onConfirm: finish,
                })
              }
            />
          )}
        </LoadedView>
      )}
    </QuestionScreen>
  );
}

/** Ends the competition by itself and thanks the user. */
function TimeUp({ play }: { play: CompetitionPlay }) {
  const route = useRoute();
  const ending = useHolder(() => new RequestHolder(() => play.finish()));
  return (
    <div className={styles.end}>
      <LoadedView holder={ending}>
        {() => (
          <>
            <Icon name="finish" size={80} color="var(--accent-teal)" />
            <Text as="h2" size={16} weight={700} color="title" align="center">
              {text("competition_finish_dialog_time_up")}
            </Text>
            <Text size={13} color="body" align="center">
              {play.lostAnswers
                ? text("competition_finish_dialog_answers_missing", play.lostAnswers)
                : play.lostAnswers === 0 && text("competition_finish_dialog_completion_message")}{" "}
              {text("competition_finish_dialog_thank_you")}
            </Text>
            <GradientButton label={text("competition_finish_dialog_confirm")} onPress={() => route.close()} />
          </>
        )}
      </LoadedView>
    </div>
  );
}
