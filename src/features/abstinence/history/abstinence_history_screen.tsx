import { pushScreenRoute } from "../../../core/navigation/navigation";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { HelpTip } from "../../../ui/controls/help_tip";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { CheckBox } from "../../../ui/inputs/check_box";
import { List } from "../../../ui/lists/list";
import { ListPage } from "../../../ui/lists/list_page";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import type { Selection } from "../../../ui/lists/selection";
import { SelectionBar } from "../../../ui/lists/selection_bar";
import { useSelection } from "../../../ui/lists/use_selection";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { AbstinenceBanner } from "../abstinence_banner";
import type { PastProgramme } from "../records/programme";
import styles from "./abstinence_history_screen.module.css";
import { HistoryHolder } from "./history_holder";

/** The programmes that the user has behind him. Each leads to its report card. */
export function AbstinenceHistoryScreen() {
  const history = useHolder(() => new HistoryHolder());
  const selection = useSelection<number>();
  const isSelecting = useHolderState(selection) !== undefined;
  const state = useHolderState(history);
  const hasEntries = state.status === "success" && state.data.length > 0;

  const askToRemove = (ids: readonly number[]) =>
    showDeleteDialog({
      title: text("delete_abstinence_title"),
      message: text("delete_abstinence_description"),
      onConfirm: async (dialog) => {
        dialog.close();
        if (await sendCovered(() => history.remove(ids))) selection.end();
      },
    });
  const remove = { label: text("delete"), icon: "delete", onSelect: () => selection.select() } as const;
  return (
    <Screen
      actions={
        <>
          <HelpTip>{text("abstinence_history_question")}</HelpTip>
          <HomeMenu more={hasEntries && !isSelecting ? [remove] : []} />
        </>
      }
      footer={
        hasEntries && (
          <SelectionBar
            selection={selection}
            all={state.data.map(({ id }) => id)}
            putsBack
            onAction={askToRemove}
          />
        )
      }
    >
      <ListPage head={<AbstinenceBanner title={text("sin_abandonment_records")} icon="calendar" />}>
        <LoadedView
          holder={history}
          placeholder={
            <Repeat count={5} gap={10} inset={22}>
              <Placeholder shape="pictureResult" />
            </Repeat>
          }
        >
          {(entries) =>
            entries.length === 0 ? (
              <EmptyView message={text("empty_history")} />
            ) : (
              <List
                items={entries}
                itemKey={({ id }) => id}
                renderItem={(entry) => <HistoryCard entry={entry} selection={selection} />}
                gap={10}
                inset={22}
                rowHeight={111}
              />
            )
          }
        </LoadedView>
      </ListPage>
    </Screen>
  );
}

function HistoryCard({ entry, selection }: { entry: PastProgramme; selection: Selection<number> }) {
  const { id, score, categoryName = text("no_translate"), start } = entry;
  const picked = useHolderState(selection);
  const toggle = () => selection.toggle(id);
  const open = () => pushScreenRoute("AbstinenceReportCardScreen", { id, start });
  return (
    <TapCard label={categoryName} padding="18px" onPress={picked ? toggle : open} onLongPress={toggle}>
      <div className={styles.entry}>
        <div className={styles.texts}>
          <Text as="h2" size={14} weight={700} color="title" lines={4}>
            {categoryName}
          </Text>
          <span className={styles.date}>
            <Icon name="clock" size={13} color="var(--accent-teal)" />
            {formatCalendarDatePattern(start, "EEEE d MMMM yyyy")}
          </span>
        </div>
        <div className={styles.points}>
          <Icon
            name="chart"
            size={32}
            color={score === undefined ? "var(--secondary-text)" : "var(--accent-teal)"}
          />
          {score === undefined ? text("no_point") : `${text("my_point")} ${score}`}
        </div>
        {picked && <CheckBox checked={picked.includes(id)} />}
      </div>
    </TapCard>
  );
}
