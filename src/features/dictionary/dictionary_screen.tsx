import { useState } from "react";
import { RequestHolder } from "../../core/state/request_holder";
import { text } from "../../l10n/texts";
import { Tabs } from "../../ui/inputs/tabs";
import { FoldingGroup } from "../../ui/lists/folding_group";
import { useHolder } from "../../ui/screen/use_holder";
import { type DictionaryLetter, listDictionaryLetters, listDictionarySubjects } from "./dictionary";
import { DictionaryFrame } from "./dictionary_frame";
import { DictionaryList } from "./dictionary_list";
import { countOfWords, renderSubject, subjectKey } from "./subject_row";
import { WordRow } from "./word_row";

/** The dictionary by its letters and by its subjects. */
export function DictionaryScreen() {
  return (
    <DictionaryFrame>
      <Tabs
        inset={22}
        label={text("mahdavi_dictionary_v2")}
        tabs={[
          { title: text("by_letter"), content: <Letters /> },
          { title: text("by_subject"), content: <Subjects /> },
        ]}
      />
    </DictionaryFrame>
  );
}

function Letters() {
  const letters = useHolder(() => new RequestHolder(listDictionaryLetters));
  const [openLetter, setOpenLetter] = useState<number>();
  return (
    <DictionaryList
      holder={letters}
      label={text("by_letter")}
      itemKey={letterKey}
      renderItem={(letter) => (
        <FoldingGroup
          title={letter.letter}
          count={countOfWords(letter.count)}
          open={letter.id === openLetter}
          onToggle={() =>
            letter.words.length > 0 && setOpenLetter(letter.id === openLetter ? undefined : letter.id)
          }
        >
          {() => letter.words.map((word) => <WordRow key={word.id} word={word} />)}
        </FoldingGroup>
      )}
    />
  );
}

const letterKey = ({ id }: DictionaryLetter) => id;

function Subjects() {
  const subjects = useHolder(() => new RequestHolder(() => listDictionarySubjects()));
  return (
    <DictionaryList
      holder={subjects}
      label={text("by_subject")}
      itemKey={subjectKey}
      renderItem={renderSubject}
    />
  );
}
