import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { ToolButton } from "../../../ui/controls/tool_button";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { loadFonts } from "../../../ui/font_settings/load_fonts";
import { LookTools } from "../../../ui/reader/look_tools";
import { ReaderPlaceholder } from "../../../ui/reader/reader_placeholder";
import { ReaderScreen } from "../../../ui/reader/reader_screen";
import { useReaderLook } from "../../../ui/reader/use_reader_look";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { RoundPlayButton, useHeldLink } from "../../media";
import { useQuranMark } from "../marks/use_quran_mark";
import { QuranHeading } from "../quran_banner";
import { QuranAudioHolder } from "./audio/quran_audio_holder";
import { showRecitationSheet } from "./audio/show_recitation_sheet";
import { quranFontSections, readQuranLook } from "./quran_look";
import { type QuranReaderArguments, QuranReaderHolder } from "./quran_reader_holder";
import { QuranText } from "./quran_text";

const savingTexts = {
  sura: "save_this_sooreh",
  juz: "save_this_section",
  hezb: "save_this_hezb",
  page: "save_this_page",
} as const;

/** A sura, a juz, a hezb or a page of the Quran. */
export function QuranReaderScreen({ args }: { args: QuranReaderArguments }) {
  const holder = useHolder(
    () =>
      new QuranReaderHolder(args, () => {
        const { arabicFont, translationFont } = readQuranLook(holder.location);
        return loadFonts(arabicFont, translationFont);
      }),
  );
  const state = useHolderState(holder);
  const content = state.status === "success" ? state.data : undefined;
  const heldLook = useReaderLook(() => readQuranLook(holder.location), { sections: quranFontSections });
  const { look, readAgain } = heldLook;

  const { kind, number } = holder.location;
  const { isMarked, toggle: toggleMark } = useQuranMark({ kind, number });
  const audio = useHolder(() => new QuranAudioHolder());
  const { item } = useHolderState(audio);
  const isRecited = useHeldLink() === item?.link && item !== undefined;

  const sayNoVoice = () => showToastMessage(text("no_voice"));
  const goOn = () => {
    if (holder.goOn()) readAgain();
    else showToastMessage(text("you_have_reached_the_end_of_the_quran"));
  };

  return (
    <ReaderScreen
      heading={<QuranHeading state={state} titleOf={({ heading }) => heading} />}
      onOpenSettings={async () => {
        const exegetes = content?.exegetes ?? [];
        await pushScreenRoute("QuranSettingsScreen", { location: holder.location, exegetes });
        readAgain();
      }}
      menu={
        <HomeMenu
          more={[
            {
              label: text("copy_text"),
              icon: "copy",
              onSelect: () => showToastMessage(text("to_copy_text")),
            },
            {
              label: text(savingTexts[kind]),
              icon: isMarked ? "bookmark_fill" : "bookmark",
              iconColor: isMarked ? "var(--accent-teal)" : undefined,
              onSelect: toggleMark,
            },
            {
              label: text("sequential_audio_playback"),
              icon: "play_sort",
              onSelect: () => (content && !item ? sayNoVoice() : audio.playInSequence()),
            },
          ]}
        />
      }
      // What can't be read has no player of its own.
      hidesPlayer={isRecited && state.status !== "error"}
      tools={
        content && (
          <>
            <ToolButton
              icon="person"
              label={text("recitation_translation")}
              onPress={() => showRecitationSheet(audio, kind)}
            />
            <LookTools
              look={heldLook}
              translation={{
                key: "QURAN_SHOW_TRANSLATE",
                disabled: !content.verses.some(({ persianText }) => persianText),
              }}
              exegesis={{ key: "QURAN_SHOW_TAFSIR", disabled: content.exegetes.length === 0 }}
            />
            <RoundPlayButton item={item} onPress={() => (item ? audio.toggle() : sayNoVoice())} />
          </>
        )
      }
    >
      <LoadedView holder={holder} placeholder={<ReaderPlaceholder />}>
        {(content) => <QuranText content={content} look={look} audio={audio} onGoOn={goOn} />}
      </LoadedView>
    </ReaderScreen>
  );
}
