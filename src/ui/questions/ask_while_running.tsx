import { useEffect } from "react";
import { text } from "../../l10n/texts";
import { ConfirmDialog, type ConfirmDialogProps } from "../feedback/confirm_dialog";
import { showAppDialog } from "../feedback/show_dialog";
import { useRoute } from "../screen/route_context";
import { useHolderState } from "../screen/use_holder";
import type { AnswersHolder } from "./answers_holder";

export type RunQuestion = Omit<ConfirmDialogProps, "onConfirm">;

/** Closes the page or the dialog when no more answers are taken. */
export function useCloseAtEnd(answers: AnswersHolder): void {
  const route = useRoute();
  const { isOver } = useHolderState(answers);
  useEffect(() => {
    if (isOver) route.close();
  }, [isOver, route]);
}

/** A question about the exam or the competition that the user is taking. It goes away when the time is up. */
export function askWhileRunning(answers: AnswersHolder, question: ConfirmDialogProps): void {
  showAppDialog(() => <RunDialog answers={answers} {...question} />);
}

function RunDialog({ answers, onConfirm, ...question }: ConfirmDialogProps & { answers: AnswersHolder }) {
  const dialog = useRoute();
  useCloseAtEnd(answers);
  const confirm = () => {
    dialog.close();
    return onConfirm();
  };
  return <ConfirmDialog cancelLabel={text("no")} {...question} onConfirm={confirm} />;
}
