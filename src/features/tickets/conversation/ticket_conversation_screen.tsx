import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { ContactBanner } from "../contact_banner";
import type { TicketSummary } from "../records/ticket";
import { TicketCard } from "../ticket_list/ticket_card";
import { loadTicketMessages } from "../ticket_repository";
import { ConversationComposer, ConversationMessages } from "./conversation";
import { ConversationHolder } from "./conversation_holder";
import styles from "./conversation_screens.module.css";

/** A notification knows no more of the ticket than its number. */
export type TicketConversationArguments = Pick<TicketSummary, "id"> & Partial<TicketSummary>;

/** A conversation with the support. */
export function TicketConversationScreen({ args: ticket }: { args: TicketConversationArguments }) {
  const holder = useHolder(
    () =>
      new ConversationHolder(
        `ticket ${ticket.id}`,
        (signal) => loadTicketMessages(ticket.id, signal),
        ticket.id,
      ),
  );
  const { title, groupName, createdAt } = ticket;
  return (
    <Screen actions={<HomeMenu />} footer={<ConversationComposer holder={holder} />}>
      <div className={styles.page}>
        <div className={styles.head}>
          <ContactBanner title={text("contactUs")} />
        </div>
        <div className={styles.messages}>
          <ConversationMessages
            holder={holder}
            conversation="Ticket"
            header={
              title !== undefined && (
                <div className={styles.start}>
                  <TicketCard ticket={{ id: ticket.id, title, groupName, createdAt, unseenCount: 0 }} />
                  {createdAt && (
                    <span className={styles.date}>
                      {text("start_conversation_at")}{" "}
                      {formatCalendarDatePattern(createdAt, "EEEE d MMMM yyyy")}
                    </span>
                  )}
                </div>
              )
            }
          />
        </div>
      </div>
    </Screen>
  );
}
