import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Text } from "../../../ui/controls/text";
import styles from "./info_card.module.css";

interface InfoCardProps {
  tone: "mint" | "blue" | "rose";
  title: string;
  /** Where something is held. */
  place?: string;
  /** When that is. */
  time: string;
  /** A clock stands before the time. */
  hasClock?: boolean;
  /** Leads on. Left out where there is nowhere to go yet. */
  action?: { readonly label: string; readonly onPress: () => unknown };
}

/** What a user has to know of his course besides its sessions. */
export const InfoCard = ({ tone, title, place, time, hasClock, action }: InfoCardProps) => (
  <section className={styles.card} data-tone={tone}>
    <div className={styles.head}>
      <Text as="h2" size={13} weight={700} color="title" lines={2}>
        {title}
      </Text>
      {action && (
        <LabelButton
          label={action.label}
          icon="arrow_left"
          iconSize={13}
          iconAtEnd
          padding="6px 0"
          onPress={action.onPress}
        />
      )}
    </div>
    {place && <Text>{place}</Text>}
    <p className={styles.time}>
      {hasClock && <Icon name="clock" size={16} color="var(--accent-teal)" />}
      {time}
    </p>
  </section>
);
