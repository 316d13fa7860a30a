import type { LoadState } from "../../../core/state/load_state";
import { text } from "../../../l10n/texts";
import { Collapse } from "../../../ui/controls/collapse";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Text } from "../../../ui/controls/text";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { ErrorView } from "../../../ui/feedback/error_view";
import { useWaitingNotice } from "../../../ui/feedback/use_waiting_notice";
import { RetryRow } from "../../../ui/lists/retry_row";
import { useHolderState } from "../../../ui/screen/use_holder";
import { type Findings, isEmpty } from "../records/search_hit";
import { allSections, type SearchSection } from "../records/search_section";
import { AppsBlock } from "./apps_block";
import { type GlobalSearchHolder, searchedSections } from "./global_search_holder";
import { ResultBlock } from "./result_block";
import { ResultBlockPlaceholder } from "./result_block_placeholder";
import styles from "./search_results.module.css";

interface SearchResultsProps {
  holder: GlobalSearchHolder;
  onOpenAdvancedSearch: () => unknown;
}

/** From top to bottom: as they are offered, but for the Quran, which comes before the prayers. */
const order = [...new Set<SearchSection>(["apps", "quran", ...allSections])];

/** What each section has found. Those that find nothing close while the others keep their places. */
export function SearchResults({ holder, onOpenAdvancedSearch }: SearchResultsProps) {
  const { query, filters, results } = useHolderState(holder);
  const searched = searchedSections(filters);
  const sections = order.filter((section) => searched.includes(section));
  const isLoading = sections.some((section) => results[section].status === "loading");
  useWaitingNotice(isLoading);
  const failure = sections.map((section) => results[section]).find(({ status }) => status === "error");

  if (!isLoading && !sections.some((section) => findingsOf(results[section]))) {
    return (
      <div className={styles.message}>
        {failure ? (
          <ErrorView {...failure} onRetry={() => holder.retry()} />
        ) : (
          <EmptyView icon="search_2" message={text("noResultFound")} />
        )}
      </div>
    );
  }
  return (
    <div>
      {sections.map((section) => {
        const findings = findingsOf(results[section]);
        const filter = filters.find((one) => one.section === section);
        return (
          <Collapse key={section} open={findings !== undefined || results[section].status === "loading"}>
            <div className={styles.block}>
              {!findings ? (
                <ResultBlockPlaceholder section={section} />
              ) : findings.apps ? (
                <AppsBlock apps={findings.apps} />
              ) : (
                <ResultBlock {...{ section, query, filter }} groups={findings.groups} />
              )}
            </div>
          </Collapse>
        );
      })}
      {!isLoading && (
        <>
          {failure && <RetryRow message="جستجوی برخی بخش‌ها ناموفق بود." onRetry={() => holder.retry()} />}
          <div className={styles.hint}>
            <Text weight={700} color="title">
              نتایج مورد نظرت رو پیدا نکردی؟
            </Text>
            <Text weight={700} color="var(--accent-text)">
              از جستجوی پیشرفته استفاده کن!
            </Text>
            <GradientButton
              label={text("advancedSearch")}
              icon="settings_3"
              iconSize={20}
              onPress={onOpenAdvancedSearch}
            />
          </div>
        </>
      )}
    </div>
  );
}

/** Nothing while the section searches, after a failure, and where there is nothing in it. */
const findingsOf = (result: LoadState<Findings>): Findings | undefined =>
  result.status === "success" && !isEmpty(result.data) ? result.data : undefined;
