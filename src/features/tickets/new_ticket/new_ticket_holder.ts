import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import type { FormErrors } from "../../../core/state/form_holder";
import { text } from "../../../l10n/texts";
import type { TicketSummary } from "../records/ticket";
import { createTicket } from "../ticket_repository";

interface NewTicketForm {
  readonly groupId: number | undefined;
  /** 1 for high, 2 for medium, 3 for low. */
  readonly priority: number;
  readonly title: string;
  readonly message: string;
  readonly file: File | undefined;
}

/** A ticket on its way to the support. */
export class NewTicketHolder extends DraftedFormHolder<NewTicketForm, TicketSummary> {
  constructor() {
    super("ticket", { groupId: undefined, priority: 3, title: "", message: "", file: undefined });
  }

  protected override findErrors({ groupId, title, message }: NewTicketForm): FormErrors<NewTicketForm> {
    return {
      title: title.trim() ? undefined : text("ticketTitleError"),
      message: message.trim() ? undefined : text("ticketEnterMessageError"),
      groupId: groupId === undefined ? text("ticketSubjectError") : undefined,
    };
  }

  protected override send({ groupId, ...ticket }: NewTicketForm): Promise<TicketSummary> {
    return createTicket({ groupId: groupId!, ...ticket });
  }
}
