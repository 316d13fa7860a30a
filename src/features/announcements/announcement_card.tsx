import type { ReactNode } from "react";
import { relativeTimeText } from "../../dates/relative_time_text";
import { Icon } from "../../ui/controls/icon";
import { TapCard } from "../../ui/controls/tap_card";
import { Text } from "../../ui/controls/text";
import { Skeleton } from "../../ui/lists/skeleton";
import { openTarget } from "../../ui/screen/open_target";
import styles from "./announcement_card.module.css";
import { announcementTarget } from "./announcement_target";
import type { UserNotification } from "./records/user_notification";

/** A message of the inbox. A tap opens what it is about. */
export function AnnouncementCard({ announcement }: { announcement: UserNotification }) {
  const { title, message, createdAt } = announcement;
  const target = announcementTarget(announcement);
  const content = (
    <div className={styles.content}>
      <Time>{createdAt && relativeTimeText(createdAt)}</Time>
      {title && (
        <Text as="h2" size={14} weight={700} color="title" lines={4}>
          {title}
        </Text>
      )}
      {message && (
        <Text color="body" align="justify">
          {message}
        </Text>
      )}
    </div>
  );
  if (!target) return <div className={styles.card}>{content}</div>;
  return (
    <TapCard label={title ?? message ?? ""} onPress={() => openTarget(target)}>
      {content}
    </TapCard>
  );
}

export function AnnouncementCardPlaceholder() {
  return (
    <div className={styles.card}>
      <div className={styles.content}>
        <Skeleton width={100} height={28} radius={14} />
        <Skeleton lines={1} width={180} />
        <Skeleton lines={2} fontSize={12} />
      </div>
    </div>
  );
}

const Time = ({ children }: { children: ReactNode }) => (
  <span className={styles.time}>
    <Icon name="clock" size={15} color="var(--accent-teal)" />
    {children}
  </span>
);
