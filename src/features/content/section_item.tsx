import type { ReactNode } from "react";
import type { JsonRecord } from "../../core/api/json_record";
import type { ScreenTarget } from "../../core/navigation/navigator";
import { Row } from "../../ui/lists/row";
import { openTarget } from "../../ui/screen/open_target";
import { DoubtCard, readDoubt } from "../doubts";
import { IdeaCard, readIdea } from "../ideas";

/** Something of another part of the app, drawn as in that part's own lists. */
export interface SectionItem {
  readonly id: number;
  readonly card: ReactNode;
}

type ReadItem = (json: JsonRecord) => SectionItem | undefined;

export const readDoubtItem: ReadItem = (json) => {
  const doubt = readDoubt(json);
  return doubt && { id: doubt.id, card: <DoubtCard doubt={doubt} /> };
};

export const readIdeaItem: ReadItem = (json) => {
  const idea = readIdea(json);
  return idea && { id: idea.id, card: <IdeaCard idea={idea} /> };
};

/** For what has a title alone. */
export const readTitledItem =
  (titleKey: string, targetOf: (id: number, title: string) => ScreenTarget): ReadItem =>
  (json) => {
    const id = json.integer("id");
    const title = json.text(titleKey) ?? "";
    if (id === undefined) return undefined;
    const open = () => openTarget(targetOf(id, title));
    return { id, card: <Row title={title} icon="folder" padding="20px" onPress={open} /> };
  };
