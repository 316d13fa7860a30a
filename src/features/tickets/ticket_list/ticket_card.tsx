import { relativeTimeText } from "../../../dates/relative_time_text";
import { text } from "../../../l10n/texts";
import { Badge } from "../../../ui/controls/badge";
import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import type { TicketSummary } from "../records/ticket";
import styles from "./ticket_card.module.css";

interface TicketCardProps {
  ticket: TicketSummary;
  /** At the head of its own conversation it leads nowhere. */
  onPress?: () => unknown;
}

export const TicketCard = ({ ticket, onPress }: TicketCardProps) => (
  <TapCard label={ticket.title} padding="16px 18px" onPress={onPress}>
    <Text size={14} weight={700} color="title" lines={2}>
      {ticket.title}
    </Text>
    <div className={styles.about}>
      <span className={styles.group}>
        <Icon name="folder" size={15} />
        <span className={styles.name}>{markLatin(ticket.groupName ?? text("no_category_found"))}</span>
      </span>
      {ticket.createdAt && (
        <span className={styles.time}>
          <Icon name="clock" size={15} />
          {relativeTimeText(ticket.createdAt)}
        </span>
      )}
      {ticket.unseenCount > 0 && <Badge count={ticket.unseenCount} />}
    </div>
  </TapCard>
);
