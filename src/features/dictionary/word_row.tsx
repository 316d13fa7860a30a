import { pushScreenRoute } from "../../core/navigation/navigation";
import { Row } from "../../ui/lists/row";
import type { DictionaryWordEntry } from "./dictionary";

/** A word of the dictionary, which opens its page. */
export const WordRow = ({ word: { id, name } }: { word: DictionaryWordEntry }) => (
  <Row
    title={name}
    padding="14px 22px"
    radius={15}
    onPress={() => pushScreenRoute("content_details", { id, word: name })}
  />
);

export const wordKey = ({ id }: DictionaryWordEntry) => id;
export const renderWord = (word: DictionaryWordEntry) => <WordRow word={word} />;
