import { openTextLink } from "../../../core/links/open_address";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { formatLongDateTime } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Pressable } from "../../../ui/controls/pressable";
import { showToastMessage } from "../../../ui/feedback/toast";
import type { Reminder } from "../records/reminder";
import { alertLabel, categoryLabel } from "../records/reminder_choices";
import { DetailsCard, Fact } from "./details_card";
import styles from "./reminder_facts.module.css";

export function ReminderFacts({ reminder }: { reminder: Reminder }) {
  const { categoryId, reminderTime, alerts, location, link } = reminder;
  return (
    <DetailsCard title={text("reminder_info")}>
      <Fact icon="folder" label={text("categories")}>
        {categoryLabel(categoryId)}
      </Fact>
      <Fact icon="calendar" label={text("reminder_date")}>
        {formatLongDateTime(dateTimeToDefaultCalendar(new Date(reminderTime)))}
      </Fact>
      {alerts.length > 0 && (
        <Fact icon="timer_3" label={text("alert_time")}>
          {alerts.map(alertLabel).join("، ")}
        </Fact>
      )}
      {location && (
        <Fact icon="location" label={text("location_2")}>
          {location}
        </Fact>
      )}
      {link && (
        <Fact icon="link" label={text("link")}>
          <Pressable className={styles.link} dir="ltr" lang="en" onPress={() => open(link)}>
            {link}
          </Pressable>
        </Fact>
      )}
    </DetailsCard>
  );
}

/** Most people leave out the "https://". */
function open(link: string): void {
  const address = /^[a-z][a-z\d+.-]*:(?!\d)/i.test(link) ? link : `https://${link}`;
  if (!openTextLink(address)) showToastMessage(text("unexpected_error"));
}
