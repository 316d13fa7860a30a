import type { JsonRecord } from "../../../core/api/json_record";
import { localizedMapValue } from "../../../l10n/localized_map_value";
import { text } from "../../../l10n/texts";

export interface DoubtCategory {
  readonly id: number;
  readonly name: string;
}

/** A question as lists show it. */
export interface DoubtItem {
  readonly id: number;
  readonly question: string;
  readonly category?: DoubtCategory;
  /** The address of the spoken answer. */
  readonly voice?: string;
}

/** A question with what an expert has answered. */
export interface Doubt extends DoubtItem {
  readonly answer?: string;
  /** The spoken answer in a smaller file. */
  readonly smallVoice?: string;
  /** Whether users can like it, bookmark it and comment on it. */
  readonly isPublished: boolean;
}

export const isAnswered = ({ answer, voice, smallVoice }: Doubt): boolean =>
  Boolean(answer ?? voice ?? smallVoice);

/** A category as the service and the phone's tables write it. */
export function readDoubtCategory(json: JsonRecord): DoubtCategory | undefined {
  const id = json.integer("id");
  const name = localizedMapValue(json.members, "name");
  return id === undefined ? undefined : { id, name: name ?? text("no_translate") };
}

export function readDoubt(json: JsonRecord): Doubt | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  const category = json.record("category");
  return {
    id,
    question: json.text("questionText") ?? text("no_translate"),
    category: category.has("id") ? readDoubtCategory(category) : undefined,
    answer: json.filledText("answerText"),
    voice: json.address("answerVoice"),
    smallVoice: json.address("answerVoice_128"),
    isPublished: json.integer("status") === 1,
  };
}
