import { useState } from "react";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Collapse } from "../../../ui/controls/collapse";
import { LabelButton } from "../../../ui/controls/label_button";
import type { AzanReport } from "../alarms/azan_reports";
import styles from "./azan_report_card.module.css";

const inHours = (timezone: number) => (Number.isInteger(timezone) ? `${timezone}.0` : String(timezone));

/** Whether an alarm was heard; unfolded, also under which conditions it was planned. */
export function AzanReportCard({ report }: { report: AzanReport }) {
  const [isOpen, setIsOpen] = useState(false);
  const date = dateTimeToDefaultCalendar(report.playAt);
  return (
    <article className={styles.card}>
      <header className={styles.head}>
        <h2>{report.title}</h2>
        <time>{formatCalendarDatePattern(date, "yyyy/MM/dd")}</time>
      </header>
      <Details
        rows={[
          [text("status"), text(report.isPlayed ? "played" : "no_played")],
          [text("azan_time"), formatCalendarDatePattern(date, "H:mm")],
        ]}
      />
      <Collapse open={isOpen} inCard>
        <Details
          rows={[
            [text("city_name_title"), report.city],
            [text("geo_location"), `${report.cityLatitude},${report.cityLongitude}`],
            [text("timezone"), inHours(report.cityTimezone)],
            [text("device_zone"), inHours(report.deviceTimezone)],
            [text("azan_calc_method"), report.azanMethod],
            [text("asr_calc_method"), report.azanAsrMethod],
            [text("midnight_calc_method"), report.azanMidnightMethod],
            [text("lat_geo_calc_method"), report.azanHighLatitudesMethod],
          ]}
        />
      </Collapse>
      <div className={styles.more}>
        <LabelButton
          label={text(isOpen ? "less" : "more")}
          color="var(--accent-text)"
          padding="8px 20px"
          aria-expanded={isOpen}
          onPress={() => setIsOpen(!isOpen)}
        />
      </div>
    </article>
  );
}

const Details = ({ rows }: { rows: ReadonlyArray<readonly [label: string, value: string]> }) => (
  <dl className={styles.details}>
    {rows.map(([label, value]) => (
      <div key={label}>
        <dt>{label} :</dt>
        <dd>
          <bdi>{value}</bdi>
        </dd>
      </div>
    ))}
  </dl>
);
