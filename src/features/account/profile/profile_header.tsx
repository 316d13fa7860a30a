import type { AppUser } from "../../../core/session/app_user";
import type { CalendarDate } from "../../../dates/calendar_date";
import { calendarDateEpochMilliseconds } from "../../../dates/calendar_date_time";
import { relativeTimeText } from "../../../dates/relative_time_text";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Ring } from "../../../ui/controls/ring";
import { Text } from "../../../ui/controls/text";
import { Avatar } from "../../../ui/media/avatar";
import styles from "./profile_header.module.css";

interface ProfileHeaderProps {
  user: AppUser;
  points: number;
  onEdit: () => Promise<void>;
}

/** Who the user is and how many points he has. */
export function ProfileHeader({ user, points, onEdit }: ProfileHeaderProps) {
  return (
    <header className={styles.header}>
      <div className={styles.picture}>
        <Ring colors={["var(--accent-teal)", "var(--page-background)"]} strokeWidth={8} size={140}>
          <Avatar src={user.avatarUrl} size={110} />
        </Ring>
        <div className={styles.edit}>
          <IconButton icon="edit" size={14} label={text("edit_profile")} color="white" onPress={onEdit} />
        </div>
      </div>
      <Text as="h1" size={16} weight={700} color="title" align="center" lines={2}>
        {user.name || user.username}
      </Text>
      {user.createdAt && (
        <Text color="muted">
          {text("member_since")}
          {sinceText(user.createdAt)}
        </Text>
      )}
      <div className={styles.points}>
        {text("points")}: {points}
        <Icon name="chart_3" size={24} />
      </div>
    </header>
  );
}

/** A new user has been there for a moment, even when the service's clock is ahead of the phone's. */
function sinceText(date: CalendarDate): string {
  const afterwards = calendarDateEpochMilliseconds(date) + 1000;
  return relativeTimeText(date, new Date(Math.max(Date.now(), afterwards)));
}
