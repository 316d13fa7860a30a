import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { QuestionScreen } from "../../../ui/questions/question_screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { CompetitionRepository } from "../competition_repository";
import { SolvedQuestionCard } from "./solved_question_card";

/** Every question of a competition with the right answer and the user's own. */
export function CompetitionAnswerSheetScreen({ args: id }: { args: number }) {
  const sheet = useHolder(
    () => new RequestHolder((signal) => new CompetitionRepository().readAnswerSheet(id, signal)),
  );
  return (
    <QuestionScreen title={text("answer_sheet")}>
      <LoadedView
        holder={sheet}
        placeholder={
          <Repeat count={2} gap={15} inset={22}>
            <Placeholder shape="textCard" />
          </Repeat>
        }
      >
        {(questions) => (
          <List
            tabIndex={0}
            items={questions}
            itemKey={({ id: key }) => key}
            renderItem={(question) => <SolvedQuestionCard question={question} count={questions.length} />}
            gap={15}
            inset={22}
          />
        )}
      </LoadedView>
    </QuestionScreen>
  );
}
