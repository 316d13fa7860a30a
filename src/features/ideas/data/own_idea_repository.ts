import { ApiClient } from "../../../core/api/api_client";
import { ExplainedError } from "../../../core/api/api_error";
import { readAnswerItem } from "../../../core/api/read_answer";
import { warnOfDouble } from "../../../core/api/unanswered";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { Notifier } from "../../../core/state/notifier";
import { type OwnIdea, readOwnIdea } from "../records/own_idea";
import { askForIdeas, ideaAddress } from "./idea_repository";

/** What a user writes of an idea. */
export interface IdeaEntries {
  readonly title: string;
  readonly description: string;
  readonly categoryId: number;
  readonly file: File | undefined;
}

/** The user's ideas after one of them; the first ones after 0. */
export async function listOwnIdeas(after: number, signal?: AbortSignal): Promise<OwnIdea[]> {
  const json = await askForIdeas("getMyIdeas", { query: { lastId: after || undefined }, signal });
  // Where there is nothing, no list comes.
  return json.records("data", readOwnIdea);
}

/** Goes through all pages: the service tells no count. */
export async function countOwnIdeas(signal: AbortSignal): Promise<number> {
  const ids = new Set<number>();
  for (let known = -1, last = 0; ids.size > known; ) {
    known = ids.size;
    const page = await listOwnIdeas(last, signal);
    for (const { id } of page) ids.add(id);
    last = page.at(-1)?.id ?? last;
  }
  return ids.size;
}

export const loadOwnIdea = async (id: number, signal: AbortSignal): Promise<OwnIdea> =>
  readAnswerItem(await askForIdeas("getMyIdea", { query: { id }, signal }), readOwnIdea);

/** Tells of each idea that was sent, and how an edited one is now: its user may have left the form by then. */
export const sentIdeas = new Notifier<{ readonly edited?: OwnIdea }>({});

export async function addIdea({ title, description, categoryId, file }: IdeaEntries): Promise<void> {
  const fields = {
    title,
    description: description.trim() ? description : undefined,
    category_id: categoryId,
  };
  const client = serviceRegistry.get(ApiClient);
  try {
    await warnOfDouble("ایده‌های خود", () =>
      client.postMultipartForm(ideaAddress("addIdea"), fields, { path: file }),
    );
    sentIdeas.value = {};
  } catch (error) {
    // It may have arrived without an answer.
    if (error instanceof ExplainedError) sentIdeas.value = {};
    throw error;
  }
}

/** Gives the idea as the service has it now. `deletesFile` takes away the one that it had before. */
export async function editOwnIdea(
  id: number,
  { title, description, categoryId, file }: IdeaEntries,
  deletesFile: boolean,
): Promise<OwnIdea> {
  const fields = {
    id,
    title: title.trim(),
    description: description.trim(),
    category_id: categoryId,
    deleteFile: deletesFile || undefined,
  };
  const url = ideaAddress("editMyIdea");
  const { json } = await serviceRegistry.get(ApiClient).postMultipartForm(url, fields, { path: file });
  const edited = readAnswerItem(json, readOwnIdea);
  sentIdeas.value = { edited };
  return edited;
}
