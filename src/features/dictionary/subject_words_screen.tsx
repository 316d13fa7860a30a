import { RequestHolder } from "../../core/state/request_holder";
import { Row } from "../../ui/lists/row";
import { useHolder } from "../../ui/screen/use_holder";
import { type DictionarySubject, listDictionaryWordsOfSubject } from "./dictionary";
import { DictionaryFrame } from "./dictionary_frame";
import { DictionaryList } from "./dictionary_list";
import { countOfWords } from "./subject_row";
import { renderWord, wordKey } from "./word_row";

/** The words of a subject. */
export function DictionarySubjectWordsScreen({ args: subject }: { args: DictionarySubject }) {
  const words = useHolder(() => new RequestHolder(() => listDictionaryWordsOfSubject(subject.id)));
  return (
    <DictionaryFrame
      head={
        <Row
          icon="folder"
          iconColor="var(--accent-teal)"
          title={subject.name}
          note={countOfWords(subject.count)}
          arrow={false}
          padding="14px 16px"
        />
      }
    >
      <DictionaryList holder={words} label={subject.name} itemKey={wordKey} renderItem={renderWord} />
    </DictionaryFrame>
  );
}
