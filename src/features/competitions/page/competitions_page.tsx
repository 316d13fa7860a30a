import { useRef } from "react";
import { flushSync } from "react-dom";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Heading } from "../../../ui/controls/heading";
import { HomeMenu } from "../../../ui/controls/home_menu";
import type { MenuEntry } from "../../../ui/controls/menu";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { SelectionBar } from "../../../ui/lists/selection_bar";
import { useSelection } from "../../../ui/lists/use_selection";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CompetitionsBanner } from "../competitions_banner";
import { CompetitionList } from "./competition_list";
import styles from "./competitions_page.module.css";
import { OpenCompetitionCard } from "./open_competition_card";
import { PastCompetitionCard } from "./past_competition_card";

/** The competitions that are open to the user, and under them those that he has taken part in. */
export function CompetitionsPage() {
  const list = useHolder(() => new CompetitionList());
  const selection = useSelection<number>();
  const isSelecting = useHolderState(selection) !== undefined;
  const state = useHolderState(list);
  const past = state.status === "success" ? state.data.past : [];
  const history = useRef<HTMLDivElement>(null);

  const play = (id: number) =>
    runIfLoggedIn(async () => {
      await pushScreenRoute("CompetitionQuestionsScreen", id);
      await list.refresh();
    });
  const askToRemove = (ids: readonly number[]) =>
    showDeleteDialog({
      title: text("delete_competition"),
      message: text("confirm_delete"),
      onConfirm: async (dialog) => {
        dialog.close();
        if (await sendCovered(() => list.removePast(ids))) selection.end();
      },
    });
  const entries: MenuEntry[] = [{ label: text("share"), icon: "share", onSelect: shareCompetitions }];
  if (past.length > 0 && !isSelecting) {
    entries.push({
      label: text("delete_history"),
      icon: "delete",
      onSelect() {
        flushSync(() => selection.select());
        history.current?.scrollIntoView({ behavior: "smooth" });
      },
    });
  }
  return (
    <Screen
      actions={<HomeMenu entries={entries} />}
      footer={
        past.length > 0 && (
          <SelectionBar selection={selection} all={past.map(({ id }) => id)} onAction={askToRemove} />
        )
      }
    >
      <div className={styles.page}>
        <CompetitionsBanner title={text("mahdavi_competitions")} icon="check_list" />
        <LoadedView
          holder={list}
          placeholder={
            <Repeat count={2} gap={15}>
              <Placeholder shape="textCard" />
            </Repeat>
          }
        >
          {({ open }) => (
            <>
              {open.length === 0 && <p className={styles.empty}>{text("no_active_competitions")}</p>}
              {open.map((competition) => (
                <OpenCompetitionCard
                  key={competition.id}
                  competition={competition}
                  onPlay={() => play(competition.id)}
                />
              ))}
              {past.length > 0 && (
                <div ref={history}>
                  <Heading icon="folder" padding="10px 0 0">
                    {text("past_competitions_history")}
                  </Heading>
                </div>
              )}
              {past.map((competition) => (
                <PastCompetitionCard key={competition.id} competition={competition} selection={selection} />
              ))}
            </>
          )}
        </LoadedView>
      </div>
    </Screen>
  );
}

const shareCompetitions = () =>
  shareTextAndFiles({
    title: text("sharing_competitions"),
    body: text("velmor_competitions"),
    link: buildAppShareLink("competitions"),
  });
