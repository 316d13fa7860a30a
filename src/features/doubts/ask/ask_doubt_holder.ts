import { findNewest } from "../../../core/session/send_once";
import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import type { FormErrors } from "../../../core/state/form_holder";
import { isSameText } from "../../../l10n/searchable_text";
import { text } from "../../../l10n/texts";
import { addDoubt, listOwnDoubts } from "../data/doubt_repository";

interface AskDoubtForm {
  readonly categoryId: number | undefined;
  readonly question: string;
}

/** A question on its way to the experts. */
export class AskDoubtHolder extends DraftedFormHolder<AskDoubtForm, true> {
  constructor() {
    super("doubt", { categoryId: undefined, question: "" });
  }

  protected override findErrors({ categoryId, question }: AskDoubtForm): FormErrors<AskDoubtForm> {
    if (categoryId === undefined) return { categoryId: text("select_doubt_category") };
    return { question: question.trim() ? undefined : text("enter_description") };
  }

  protected override async send({ categoryId, question }: AskDoubtForm): Promise<true> {
    await addDoubt(categoryId!, question.trim());
    return true;
  }

  protected override async find({ categoryId, question }: AskDoubtForm): Promise<true | undefined> {
    const isSent = findNewest(
      await listOwnDoubts(),
      (doubt) => doubt.category?.id === categoryId && isSameText(doubt.question, question),
    );
    return isSent && true;
  }
}
