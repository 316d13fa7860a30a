import { useEffect } from "react";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { fontStyle } from "../../../ui/font_settings/font_style";
import { useStoredFont } from "../../../ui/font_settings/use_stored_font";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Skeleton } from "../../../ui/lists/skeleton";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { PostAudioPlayerRow } from "../../media/index";
import { sendAddView, showReportDialog } from "../../reactions";
import { DoubtBanner } from "../doubt_banner";
import { QuestionCard } from "../list/doubt_card";
import { type Doubt, isAnswered } from "../records/doubt";
import styles from "./doubt_details_screen.module.css";
import { DoubtHolder } from "./doubt_holder";
import { DoubtTools } from "./doubt_tools";

/** One question with its answer, to read or to hear. */
export function DoubtDetailsScreen({ args: { id } }: { args: { id: number } }) {
  const holder = useHolder(() => new DoubtHolder(id));
  const state = useHolderState(holder);
  const doubt = state.status === "success" ? state.data : undefined;
  const [font, chooseFont] = useStoredFont("question_doubt");
  const isLoaded = doubt !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer that comes later is no other view
  useEffect(() => {
    if (!doubt) return;
    const doubtType = doubt.voice || doubt.smallVoice ? 2 : 1;
    sendAddView({ doubt_id: doubt.id, doubtType, doubtCategory_id: doubt.category?.id });
  }, [isLoaded]);

  const share = () =>
    shareTextAndFiles({
      title: text("share_doubt"),
      body: doubt?.question,
      link: buildAppShareLink(`doubts/${id}`),
    });
  return (
    <Screen
      actions={
        <HomeMenu
          entries={[
            { label: text("share"), icon: "share", onSelect: share },
            {
              label: text("report_violation"),
              icon: "report_content",
              onSelect: () => showReportDialog(`doubt ${id}`),
            },
          ]}
        />
      }
      footer={doubt && <DoubtTools doubt={doubt} onChooseFont={chooseFont} />}
    >
      <div className={styles.page}>
        <DoubtBanner title={text("doubt_replies")} />
        <LoadedView holder={holder} placeholder={<PagePlaceholder />}>
          {(loaded) => (
            <>
              <QuestionCard doubt={loaded} />
              <h2 className={styles.expert} style={fontStyle(font)}>
                <Icon name="green_profile" size={24} color="var(--accent-teal)" />
                {text("expert_reply_velmor")}
              </h2>
              {loaded.voice && <VoiceAnswer doubt={loaded} link={loaded.voice} />}
              {(loaded.answer || !isAnswered(loaded)) && (
                <p className={styles.text} style={fontStyle(font)}>
                  {markLatin(loaded.answer ?? text("user_message"))}
                </p>
              )}
            </>
          )}
        </LoadedView>
      </div>
    </Screen>
  );
}

const VoiceAnswer = ({ doubt, link }: { doubt: Doubt; link: string }) => (
  <PostAudioPlayerRow
    lengthLabel={text("audio_time")}
    item={{
      link,
      title: doubt.question,
      subtitle: doubt.category?.name,
      picture: "/images/app_icon.svg",
      kind: "doubt",
      page: { screen: "DoubtDetailsScreen", values: { id: doubt.id } },
    }}
  />
);

const PagePlaceholder = () => (
  <div className={styles.page} role="status" aria-label={text("loading")}>
    <Placeholder shape="textCard" />
    <Skeleton lines={1} width={150} />
    <Skeleton lines={8} />
  </div>
);
