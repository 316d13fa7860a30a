import { text } from "../../../../l10n/texts";
import { showBottomSheet } from "../../../../ui/feedback/bottom_sheet";
import { showToastMessage } from "../../../../ui/feedback/toast";
import { RecitationChoiceRow } from "../../../../ui/reader/recitation_choice_row";
import { RecitationGroup } from "../../../../ui/reader/recitation_group";
import { useRoute } from "../../../../ui/screen/route_context";
import { showDownloadSheet } from "../../../files";
import { type QuranLocationKind, quranPlaceNames } from "../../records/quran_location";
import type { QuranAudioKind, QuranRecitation } from "../../records/quran_recitation";
import type { QuranAudioHolder } from "./quran_audio_holder";

/** In the order of the sheet. */
const headings: readonly [QuranAudioKind, (place: string, kind: QuranLocationKind) => string][] = [
  ["normalReaderFull", (place) => `${text("audio")} ${place}`],
  [
    "statementReaderFull",
    (place, kind) =>
      kind === "sura" ? text("audio_translation_surah") : text("audio_translation_of_surah", place),
  ],
  ["normalReader", () => text("page_audio")],
  ["statementReader", () => text("audio_translation_of_the_page")],
];

/** Lets the user choose who recites, and download it. */
export function showRecitationSheet(audio: QuranAudioHolder, kind: QuranLocationKind): void {
  if (audio.state.available.length === 0) {
    showToastMessage(text("no_reciter_translate"));
    return;
  }
  showBottomSheet(() => <RecitationSheet audio={audio} kind={kind} />, {
    label: text("recitation_translation"),
    opensAt: 0.6,
  });
}

function RecitationSheet({ audio, kind: placeKind }: { audio: QuranAudioHolder; kind: QuranLocationKind }) {
  const sheet = useRoute();
  const { available, chosen } = audio.state;
  const place = text(quranPlaceNames[placeKind]);

  const download = async (recitation: QuranRecitation) => {
    sheet.close();
    const title = audio.titleOf(recitation);
    const voice = `${text("with_voice")} ${recitation.reciter.name}`;
    const file = await showDownloadSheet({
      folder: "Quran",
      openWhenComplete: false,
      bundle: {
        link: recitation.link,
        title: `${title} ${recitation.reciter.name}`,
        description: `${title} ${voice}`,
        kind: "Sound",
        entries: [{ link: recitation.link, quality: 320 }],
      },
    });
    if (file) await audio.choose(recitation);
  };
  return (
    <>
      {headings.map(([kind, heading]) => {
        const recitations = available.filter((each) => each.kind === kind);
        if (recitations.length === 0) return null;
        return (
          <RecitationGroup key={kind} title={heading(place, placeKind)}>
            {recitations.map((recitation) => (
              <RecitationChoiceRow
                key={recitation.link}
                name={recitation.reciter.name}
                selected={recitation === chosen}
                onSelect={() => {
                  sheet.close();
                  return audio.choose(recitation);
                }}
                onDownload={() => download(recitation)}
              />
            ))}
          </RecitationGroup>
        );
      })}
    </>
  );
}
