import { pushScreenRoute } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { Row } from "../../ui/lists/row";
import type { DictionarySubject } from "./dictionary";

/** A subject of the dictionary, which opens the list of its words. */
const SubjectRow = ({ subject }: { subject: DictionarySubject }) => (
  <Row
    icon="folder"
    iconColor="var(--accent-teal)"
    title={subject.name}
    trailing={countOfWords(subject.count)}
    arrow
    padding="20px 16px"
    onPress={() => pushScreenRoute("DictionarySubjectWordsScreen", subject)}
  />
);

export const countOfWords = (count: number) => `${count} ${text("word_dictionary")}`;

export const subjectKey = ({ id }: DictionarySubject) => id;
export const renderSubject = (subject: DictionarySubject) => <SubjectRow subject={subject} />;
