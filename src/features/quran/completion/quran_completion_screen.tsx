import { type UIEvent, useEffect, useRef, useState } from "react";
import { text } from "../../../l10n/texts";
import { Countdown } from "../../../ui/controls/countdown";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { ReaderPlaceholder } from "../../../ui/reader/reader_placeholder";
import { useReaderLook } from "../../../ui/reader/use_reader_look";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { audioPlayer, FoldingPlayerBar, useHeldLink } from "../../media";
import { useQuranMark } from "../marks/use_quran_mark";
import { QuranBanner } from "../quran_banner";
import { quranFontSections, readQuranFonts } from "../reader/quran_look";
import { ServerPageText } from "../server_page/server_page_text";
import { ServerPageTools } from "../server_page/server_page_tools";
import { serverPageTitle } from "../server_page/server_quran_page";
import { type ShownRecitation, usePageRecitation } from "../server_page/use_page_recitation";
import { CompletionHolder } from "./completion_holder";
import { type CompletionPage, formatTimeLeft } from "./completion_page";
import { askHowToGoOn, askWhetherToGiveBack, tellThatTimeIsOver } from "./completion_questions";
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
  const recitation = usePageRecitation(page);
  const isRecited = useHeldLink() === recitation.item?.link && recitation.item !== undefined;
  return (
    <Screen hidesPlayer={isRecited}>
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
          {(loaded) => <PageToRead key={loaded.id} page={loaded} recitation={recitation} holder={holder} />}
        </LoadedView>
      </div>
    </Screen>
  );
}

function TimeLeft({ page, holder }: { page: CompletionPage; holder: CompletionHolder }) {
  const route = useRoute();
  const end = async () => {
    void holder.reportTimeOver(page);
    await tellThatTimeIsOver();
    route.close();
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
  recitation: ShownRecitation;
  holder: CompletionHolder;
}

function PageToRead({ page, recitation, holder }: PageToReadProps) {
  const route = useRoute();
  const { look, chooseFonts } = useReaderLook(readQuranFonts, { sections: quranFontSections });
  const [isBarOpen, setBarOpen] = useState(true);
  const { isReadingOn, follow } = useReadingOn();
  const { isMarked, toggle } = useQuranMark({ kind: "page", number: page.number });
  const report = async (outcome: "read" | "withdrawn") => {
    const isReported = await holder.report(outcome);
    // Who has left meanwhile believes that it counts.
    if (!isReported && outcome === "read" && !route.isOpen) {
      showToastMessage("این صفحه برای ختم قرآن ثبت نشد.");
    }
    // The dialog about the end of the time leads on by itself.
    return isReported && !holder.isTimeOver;
  };
  // Its sound goes with the page, however that goes.
  useEffect(
    () => () => {
      for (const { link } of page.recitations) audioPlayer().stopAudioPlayback(link);
    },
    [page],
  );

  const askForReport = async () => {
    const answer = await askHowToGoOn();
    if (!answer || !(await report("read"))) return;
    if (answer === "continue") await holder.page.load();
    else route.close();
  };
  const askToGiveBack = async () => {
    if ((await askWhetherToGiveBack()) && (await report("withdrawn"))) route.close();
  };

  return (
    <>
      <section className={styles.panel}>
        <FoldingPlayerBar item={recitation.item} isOpen={isBarOpen} onOpenChange={setBarOpen} />
        <ServerPageText verses={page.verses} fonts={look} onScroll={follow} />
      </section>
      <div className={styles.foot}>
        <div className={styles.tools} data-hidden={isReadingOn || undefined}>
          <ServerPageTools
            page={page}
            recitation={recitation}
            mark={{ isSet: isMarked, toggle }}
            onChooseFonts={chooseFonts}
          />
        </div>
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

/** Tells whether the text was last moved towards its end. */
function useReadingOn() {
  const [isReadingOn, setReadingOn] = useState(false);
  const last = useRef(0);
  const follow = ({ currentTarget: { scrollTop } }: UIEvent) => {
    // The text moves a little under a finger that only rests on it.
    if (Math.abs(scrollTop - last.current) < 10) return;
    setReadingOn(scrollTop > last.current);
    last.current = scrollTop;
  };
  return { isReadingOn, follow };
}
