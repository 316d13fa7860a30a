import { useEffect, useState } from "react";
import { text } from "../../../l10n/texts";
import { Countdown } from "../../../ui/controls/countdown";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { StackedCard } from "../../../ui/controls/stacked_card";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { DialogCard } from "../../../ui/feedback/dialog_card";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { ReaderPlaceholder } from "../../../ui/reader/reader_placeholder";
import { useReaderLook } from "../../../ui/reader/use_reader_look";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { audioPlayer, FoldingPlayerBar } from "../../media";
import { useQuranMark } from "../marks/use_quran_mark";
import { QuranBanner } from "../quran_banner";
import { quranFontSections, readQuranFonts } from "../reader/quran_look";
import { ServerPageText } from "../server_page/server_page_text";
import { ServerPageTools } from "../server_page/server_page_tools";
import { serverPageTitle } from "../server_page/server_quran_page";
import { usePageRecitation } from "../server_page/use_page_recitation";
import { CompletionHolder } from "./completion_holder";
import { type CompletionPage, formatTimeLeft } from "./completion_page";
import styles from "./quran_completion_screen.module.css";
import { showCompletionRulesDialog } from "./show_completion_rules_dialog";

/** The rules, then a page of the Quran that the user reads for the common completion. */
export function QuranCompletionScreen() {
  const route = useRoute();
  const [knowsRules, setKnowsRules] = useState(false);
  useEffect(() => {
    void showCompletionRulesDialog().then((understood) => {
      if (understood) setKnowsRules(true);
      else route.close();
    });
  }, [route]);
  return knowsRules ? <CompletionReading /> : <Screen>{null}</Screen>;
}

function CompletionReading() {
  const holder = useHolder(() => new CompletionHolder());
  const { report } = useHolderState(holder);
  useRequestDialogs(report);
  const state = useHolderState(holder.page);
  const page = state.status === "success" ? state.data : undefined;
  const title = page && serverPageTitle(page);
  return (
    <Screen mediaKind="none">
      <div className={styles.frame}>
        <QuranBanner title={title ?? text("completeQuranRecitation")}>
          {page && (
            <div className={styles.heading}>
              <h2 className={styles.title}>{title}</h2>
              {page.secondsLeft !== undefined && <TimeLeft key={page.id} page={page} holder={holder} />}
            </div>
          )}
        </QuranBanner>
        <LoadedView holder={holder.page} placeholder={<ReaderPlaceholder />}>
          {(loaded) => <PageToRead key={loaded.id} page={loaded} holder={holder} />}
        </LoadedView>
      </div>
    </Screen>
  );
}

function TimeLeft({ page, holder }: { page: CompletionPage; holder: CompletionHolder }) {
  const route = useRoute();
  const end = () => {
    void holder.reportTimeOver(page);
    const dialog = showAppDialog(
      () => (
        <ConfirmDialog
          icon="timer"
          iconSize={80}
          title={text("end_time")}
          confirmLabel={text("end_recite_1")}
          singleButton
          onConfirm={() => {
            dialog.close();
            route.close();
          }}
        >
          {text("end_recite_notice")}
        </ConfirmDialog>
      ),
      { dismissible: false },
    );
  };
  return (
    <span className={styles.time}>
      <Icon name="clock" size={15} />
      <Countdown seconds={page.secondsLeft!} format={formatTimeLeft} onEnd={end} />
    </span>
  );
}

interface PageToReadProps {
  page: CompletionPage;
  holder: CompletionHolder;
}

function PageToRead({ page, holder }: PageToReadProps) {
  const route = useRoute();
  const { look, chooseFonts } = useReaderLook(readQuranFonts, { sections: quranFontSections });
  const recitation = usePageRecitation(page);
  const [isBarOpen, setBarOpen] = useState(true);
  const { isMarked, toggle } = useQuranMark({ kind: "page", number: page.id });
  // Its sound goes with the page, however that goes.
  useEffect(
    () => () => {
      for (const { link } of page.recitations) audioPlayer().stopAudioPlayback(link);
    },
    [page],
  );

  const askForReport = async () => {
    const answer = await askHowToGoOn();
    if (!answer || !(await holder.report("read"))) return;
    if (answer === "continue") await holder.page.load();
    else route.close();
  };
  const askToGiveBack = () => {
    const dialog = showAppDialog(() => (
      <ConfirmDialog
        icon="report_content"
        iconSize={60}
        scheme="red"
        cancelLabel={text("no")}
        onConfirm={async () => {
          dialog.close();
          if (await holder.report("withdrawn")) route.close();
        }}
      >
        {text("cancel_recite")}
      </ConfirmDialog>
    ));
  };

  return (
    <>
      <section className={styles.panel}>
        <FoldingPlayerBar
          item={recitation.item}
          isOpen={isBarOpen}
          openIcon="volume_up"
          onOpenChange={setBarOpen}
        />
        <ServerPageText verses={page.verses} fonts={look} />
      </section>
      <div className={styles.tools}>
        <StackedCard>
          <ServerPageTools
            page={page}
            recitation={recitation}
            mark={{ isSet: isMarked, toggle }}
            onChooseFonts={chooseFonts}
          />
        </StackedCard>
        <div className={styles.reports}>
          <Pressable className={styles.giveBack} radius={15} onPress={askToGiveBack}>
            {text("canceled")}
          </Pressable>
          <Pressable
            className={styles.read}
            radius={15}
            background="var(--accent-teal)"
            onPress={askForReport}
          >
            <Icon name="tick_square" size={22} />
            {text("read")}
          </Pressable>
        </div>
      </div>
    </>
  );
}

/** The page was read: what the user does then; nothing when he reads on. */
const askHowToGoOn = (): Promise<"continue" | "finish" | undefined> =>
  showAppDialog<"continue" | "finish">((dialog) => (
    <DialogCard label={text("end_recite")}>
      <div className={styles.question}>
        <Icon name="check_outline" size={75} color="var(--accent-teal)" />
        <h2 className={styles.title}>{text("end_recite")}</h2>
        <p>{text("end_recite_description")}</p>
        <GradientButton
          label={text("continue_2")}
          height={50}
          margin={0}
          onPress={() => dialog.close("continue")}
        />
        <GradientButton
          label={text("finish")}
          height={50}
          margin={0}
          onPress={() => dialog.close("finish")}
        />
        <GradientButton
          label={text("close")}
          gradient="var(--cancel-gradient)"
          height={50}
          margin={0}
          onPress={() => dialog.close()}
        />
      </div>
    </DialogCard>
  )).closed;
