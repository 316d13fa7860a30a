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
  type CompletionSummary,
  type CompletionTotals,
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
    <LoadedView holder={holder} placeholder={<UserFigures />}>
      {(report) => <UserFigures report={report} />}
    </LoadedView>
  );
}

const UserFigures = ({ report }: { report?: CompletionSummary }) => (
  <Report report={report}>
    <ReportRow
      icon="document_1"
      title={text("total_requests")}
      value={report && `${report.total} ${text("times_pages")}`}
    />
    <ReportRow
      icon="check_outline"
      title={text("pages_read")}
      value={report && `${report.read} ${text("page")}`}
      pages={report?.readPages}
    />
    <ReportRow
      icon="cross_circle"
      title={text("pages_withdrawn")}
      value={report && `${report.withdrawn} ${text("page")}`}
      pages={report?.withdrawnPages}
    />
  </Report>
);

function GeneralReport() {
  const holder = useHolder(() => new RequestHolder(fetchCompletionGeneralReport));
  return (
    <LoadedView holder={holder} placeholder={<GeneralFigures />}>
      {(report) => <GeneralFigures report={report} />}
    </LoadedView>
  );
}

const GeneralFigures = ({ report }: { report?: CompletionTotals }) => (
  <Report report={report}>
    <ReportRow
      icon="document_1"
      title={text("completed_quran_recitations")}
      value={report && `${report.completions} ${text("khatm")}`}
    />
    <ReportRow
      icon="profile_quran"
      title={text("total_participants")}
      value={report && `${report.participants} ${text("nafar")}`}
    />
    <ReportRow
      icon="timer_2"
      title={text("pages_remaining_to_complete")}
      value={report && `${report.remainingPages} ${text("page")}`}
    />
  </Report>
);

interface ReportProps {
  /** Missing as long as it loads: then the figures are grey shapes. */
  report: { readonly startDate: string | undefined } | undefined;
  children: ReactNode;
}

const Report = ({ report, children }: ReportProps) => (
  <section className={styles.report} aria-busy={!report}>
    <header className={styles.head}>
      <h2>{text("report_details")}</h2>
      {(!report || report.startDate) && (
        <span className={styles.start}>
          <Icon name="clock" size={14} />
          {report?.startDate ? text("start_from", report.startDate) : <Skeleton width={60} height={15} />}
        </span>
      )}
    </header>
    {children}
  </section>
);

interface ReportRowProps {
  icon: IconName;
  title: string;
  value: string | undefined;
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
      <span className={styles.value}>{value ?? <Skeleton width={40} height={20} />}</span>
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
