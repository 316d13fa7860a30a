import { warnOfDouble } from "../../../core/api/unanswered";
import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import type { FormErrors } from "../../../core/state/form_holder";
import { text } from "../../../l10n/texts";
import { addDoubt } from "../data/doubt_repository";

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
    await warnOfDouble("تاریخچه شبهات", () => addDoubt(categoryId!, question.trim()));
    return true;
  }
}
