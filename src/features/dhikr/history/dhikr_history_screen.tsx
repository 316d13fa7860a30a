import { RequestHolder } from "../../../core/state/request_holder";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { CheckBox } from "../../../ui/inputs/check_box";
import { List } from "../../../ui/lists/list";
import { ListPage } from "../../../ui/lists/list_page";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import type { Selection } from "../../../ui/lists/selection";
import { SelectionBar } from "../../../ui/lists/selection_bar";
import { useSelection } from "../../../ui/lists/use_selection";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { type CountingRun, deleteRuns, listCountedRuns } from "../counting/run_store";
import styles from "./dhikr_history_screen.module.css";

const tasbihatRound = 100;

/** What was counted and when. It closes with the run that the user goes on with. */
export function DhikrHistoryScreen() {
  const runs = useHolder(() => new RequestHolder(listCountedRuns));
  const selection = useSelection<number>();
  const isSelecting = useHolderState(selection) !== undefined;
  const state = useHolderState(runs);
  const deletePicked = async (ids: readonly number[]) => {
    try {
      await deleteRuns(ids);
    } catch (error) {
      return showFailure(error);
    }
    selection.end();
    await runs.load();
  };
  const hasRuns = state.status === "success" && state.data.length > 0;
  const menu = isSelecting
    ? ({ label: text("cancel_select"), icon: "close", onSelect: () => selection.end() } as const)
    : ({ label: text("delete_history"), icon: "delete", onSelect: () => selection.select() } as const);
  return (
    <Screen
      name={text("dhikr_counter_history")}
      actions={<HomeMenu more={hasRuns ? [menu] : []} />}
      footer={
        hasRuns && (
          <SelectionBar selection={selection} all={state.data.map(({ id }) => id)} onAction={deletePicked} />
        )
      }
    >
      <ListPage
        head={
          <Banner
            colors={["#7f4cff", "#8399fe"]}
            tint="#c9b7ff"
            title={text("my_activity")}
            icon="chart_counter"
            iconSize={20}
          />
        }
      >
        <LoadedView
          holder={runs}
          placeholder={
            <Repeat count={10} gap={5} inset={22}>
              <Placeholder shape="row" />
            </Repeat>
          }
        >
          {(found) =>
            found.length === 0 ? (
              <EmptyView message={text("no_activity")} />
            ) : (
              <List
                items={found}
                itemKey={({ id }) => id}
                renderItem={(run) => <RunCard run={run} selection={selection} />}
                gap={5}
                inset={22}
                rowHeight={74}
              />
            )
          }
        </LoadedView>
      </ListPage>
    </Screen>
  );
}

function RunCard({ run, selection }: { run: CountingRun; selection: Selection<number> }) {
  const route = useRoute<CountingRun>();
  const picked = useHolderState(selection);
  const { id, session, canContinue, updatedAt } = run;
  const date = dateTimeToDefaultCalendar(new Date(updatedAt * 1000));
  const count = session.kind === "tasbihat" ? Math.floor(session.counted / tasbihatRound) : session.counted;
  const press = picked ? () => selection.toggle(id) : canContinue ? () => route.close(run) : undefined;
  return (
    <TapCard
      label={session.title}
      radius={15}
      padding="14px 18px"
      onPress={press}
      onLongPress={() => selection.toggle(id)}
    >
      <div className={styles.line}>
        <span className={styles.title}>{session.title}</span>
        {picked ? (
          <CheckBox checked={picked.includes(id)} />
        ) : (
          canContinue && (
            <span className={styles.note}>
              {text("continue_1")}
              <Icon name="arrow_left" size={12} />
            </span>
          )
        )}
      </div>
      <div className={styles.line}>
        <span className={styles.note}>
          <Icon name="clock" size={13} />
          {formatCalendarDatePattern(date, "EEEE d MMMM yyyy")}
        </span>
        <span className={styles.note}>
          <Icon name="question" size={13} />
          {count > 0 ? `${text("count")} ${count} ${text("times")}` : text("incomplete_counting")}
        </span>
      </div>
    </TapCard>
  );
}
