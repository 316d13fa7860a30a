import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { showTextDialog } from "../../../ui/reader/show_text_dialog";
import type { QuranVerse } from "../records/quran_verse";
import { readTafsirFont } from "./quran_look";
import styles from "./show_quran_texts.module.css";

/** Opens what is known of where and why a sura was revealed. */
export const showSuraRevelationContext = (sura: { readonly name: string; readonly description: string }) =>
  showTextDialog({
    icon: "quran_book",
    title: `${text("revelation_context_2")} ${sura.name}`,
    text: sura.description,
    fontSize: readTafsirFont().fontSize,
  });

export const showVerseExegesis = (verse: QuranVerse, exegesis: string, fontFamily: string) =>
  showTextDialog({
    icon: "quran_book",
    title: `${text("verse_exegesis")} ${verse.number || ""}`.trim(),
    text: exegesis,
    fontSize: readTafsirFont().fontSize,
    fontFamily,
  });

type ImamVerse = Pick<QuranVerse, "number" | "suraName" | "mahdaviDescription">;

/** Opens what a verse has to do with the awaited Imam. */
export const showImamVerseDescription = ({ number, suraName, mahdaviDescription }: ImamVerse) =>
  showAppDialog((dialog) => (
    <TitledDialog
      icon={null}
      title={text("mahdavi_description")}
      actionLabel={text("apply_and_close")}
      onAction={() => dialog.close()}
    >
      <div className={styles.description}>
        <span className={styles.verse}>{text("verse_of_sooreh", number, suraName)}</span>
        <Text color="body" size={readTafsirFont().fontSize} align="justify">
          {mahdaviDescription}
        </Text>
      </div>
    </TitledDialog>
  ));
