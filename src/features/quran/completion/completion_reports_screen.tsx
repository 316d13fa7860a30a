import { type ReactNode, useState } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Tabs } from "../../../ui/inputs/tabs";
import { Skeleton } from "../../../ui/lists/skeleton";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { QuranBanner } from "../quran_banner";
import styles from "./completion_reports_screen.module.css";
import {
  fetchCompletionGeneralReport,
  fetchCompletionUserReport,
  type ReportedPage,
} from "./completion_repository";

/** What the user and all others have read for the completions. */
export function CompletionReportsScreen() {
  return (
    <Screen>
      <div className={styles.screen}>
        <QuranBanner title={text("user_report")} icon="book" />
        <Tabs
          tabs={[
            { title: text("my_performance"), content: <UserReport /> },
            { title: text("public_report"), content: <GeneralReport /> },
          ]}
        />
      </div>
    </Screen>
  );
}

function UserReport() {
  const holder = useHolder(() => new RequestHolder(fetchCompletionUserReport));
  return (
    <LoadedView holder={holder} placeholder={<LoadingReport />}>
      {({ total, read, withdrawn, readPages, withdrawnPages, startDate }) => (
        <Report startDate={startDate}>
          <ReportRow
            icon="document_1"
            title={text("total_requests")}
            value={`${total} ${text("times_pages")}`}
          />
          <ReportRow
            icon="check_outline"
            title={text("pages_read")}
            value={`${read} ${text("page")}`}
            pages={readPages}
          />
          <ReportRow
            icon="cross_circle"
            title={text("pages_withdrawn")}
            value={`${withdrawn} ${text("page")}`}
            pages={withdrawnPages}
          />
        </Report>
      )}
    </LoadedView>
  );
}

function GeneralReport() {
  const holder = useHolder(() => new RequestHolder(fetchCompletionGeneralReport));
  return (
    <LoadedView holder={holder} placeholder={<LoadingReport />}>
      {({ completions, participants, remainingPages, startDate }) => (
        <Report startDate={startDate}>
          <ReportRow
            icon="document_1"
            title={text("completed_quran_recitations")}
            value={`${completions} ${text("khatm")}`}
          />
          <ReportRow
            icon="profile_quran"
            title={text("total_participants")}
            value={`${participants} ${text("nafar")}`}
          />
          <ReportRow
            icon="timer_2"
            title={text("pages_remaining_to_complete")}
            value={`${remainingPages} ${text("page")}`}
          />
        </Report>
      )}
    </LoadedView>
  );
}

const Report = ({ startDate, children }: { startDate: string | undefined; children: ReactNode }) => (
  <section className={styles.report}>
    <header className={styles.head}>
      <h2>{text("report_details")}</h2>
      {startDate && (
        <span className={styles.start}>
          <Icon name="clock" size={14} />
          {text("start_from", startDate)}
        </span>
      )}
    </header>
    {children}
  </section>
);

const LoadingReport = () => (
  <section className={styles.report} aria-busy="true">
    <Skeleton lines={1} width={120} />
    <Skeleton height={64} radius={20} />
    <Skeleton height={64} radius={20} />
    <Skeleton height={64} radius={20} />
  </section>
);

interface ReportRowProps {
  icon: IconName;
  title: string;
  value: string;
  /** Those that the number counts, to be opened under it. */
  pages?: readonly ReportedPage[];
}

function ReportRow({ icon, title, value, pages = [] }: ReportRowProps) {
  const [isOpen, setOpen] = useState(false);
  const isOpenable = pages.length > 0;
  const content = (
    <>
      <Icon name={icon} size={20} color="var(--selection-blue)" />
      <span className={styles.title}>{title}</span>
      <span className={styles.value}>{value}</span>
      {isOpenable && <Chevron open={isOpen} />}
    </>
  );
  if (!isOpenable) return <div className={styles.row}>{content}</div>;
  return (
    <div>
      <Pressable className={styles.row} radius={20} aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        {content}
      </Pressable>
      <Collapse open={isOpen} inCard>
        <ul className={styles.pages}>
          {pages.map(({ number, suraName }, place) => (
            <li key={place} className={styles.page}>
              <strong>{suraName}</strong>
              {`${text("page_2")} ${number}`}
            </li>
          ))}
        </ul>
      </Collapse>
    </div>
  );
}
