import type { Context } from "hono";
import type { Account } from "../accounts";
import { findPage, unlessEmpty } from "../find_page";
import { Refusal } from "../refusal";
import { ideaCategories, type SampleIdea, sampleIdeas, sampleOwnIdeas } from "../samples/ideas";
import type { StandIn } from "../stand_in";
import { writeMoment } from "../write_moment";

const bookmarksAPage = 30;
const day = 24 * 60 * 60 * 1000;
const possibleFiles = /\.(pdf|docx?|jpe?g|png|mp3|wav|aac|flac|ogg|mp4|avi|mov|mkv|wmv|xlsx?)$/i;

/** An idea as its sender sees it. */
interface OwnIdea {
  readonly id: number;
  readonly owner: Account;
  readonly time: number;
  title: string;
  description: string;
  category: SampleIdea["category"];
  /** The whole address of its file. */
  path: string | null;
  status: number;
  point: number;
  remark: string | null;
}

/** The ideas that everybody can read, and those that each user has sent. */
export function addIdeaRoutes(service: StandIn): void {
  const write = (context: Context, idea: SampleIdea) => ({
    ...idea,
    creator: {
      ...idea.creator,
      userName: null,
      avatar: service.pictureAddress(context, idea.creator.name, 90, 90),
    },
    point: (idea.id * 7) % 40,
    status: 1,
    operatorDes: null,
    path: idea.path && service.addressOf(context, idea.path),
  });
  const writePage = (context: Context, ideas: readonly SampleIdea[]) =>
    unlessEmpty(findPage(context, ideas, ({ title }) => title).map((idea) => write(context, idea)));

  const sent: OwnIdea[] = [];
  let lastId = sampleIdeas.length;
  const add = (idea: Omit<OwnIdea, "id">) => {
    lastId += 1;
    sent.unshift({ id: lastId, ...idea });
  };
  const owners = new Set<Account>();
  /** The account's ideas, the newest first. */
  const listOwn = (context: Context): OwnIdea[] => {
    const owner = service.requireAccount(context);
    if (!owners.has(owner)) {
      owners.add(owner);
      for (const { daysAgo, path, ...idea } of sampleOwnIdeas.toReversed()) {
        const time = Date.now() - daysAgo * day;
        add({ ...idea, owner, time, path: path && service.addressOf(context, path) });
      }
    }
    return sent.filter((idea) => idea.owner === owner);
  };
  const findOwn = (context: Context, id: number): OwnIdea => {
    const found = listOwn(context).find((idea) => idea.id === id);
    if (found) return found;
    if (sent.some((idea) => idea.id === id)) throw new Refusal(403, "این ایده از کاربر دیگری است.");
    throw new Refusal(404, "این ایده پیدا نشد.");
  };
  const writeOwn = ({ owner, time, remark, ...idea }: OwnIdea) => {
    const { id, name, username, avatarUrl } = owner.profile;
    return {
      ...idea,
      creator: { id, name, userName: username, avatar: avatarUrl },
      operatorDes: remark,
      createAtObj: writeMoment(time),
    };
  };
  /** What the form of an idea says. */
  const readForm = async (context: Context) => {
    const form = await context.req.formData();
    const title = String(form.get("title") ?? "").trim();
    const category = ideaCategories.find(({ id }) => id === Number(form.get("category_id")));
    if (!title || !category) throw new Refusal(422, "عنوان ایده یا دسته‌بندی آن خالی است.");
    const file = form.get("path");
    if (file instanceof File && !possibleFiles.test(file.name))
      throw new Refusal(422, "این نوع فایل پذیرفته نمی‌شود.");
    return {
      id: Number(form.get("id")),
      deletesFile: form.get("deleteFile") === "true",
      entries: {
        title,
        description: String(form.get("description") ?? "").trim(),
        category,
        ...(file instanceof File && { path: service.keepFile(context, file) }),
      },
    };
  };

  service.get("idea/ideaApi/getMyIdeas", (context) => {
    const after = Number(context.req.query("lastId") ?? Number.POSITIVE_INFINITY);
    return unlessEmpty(
      listOwn(context)
        .filter(({ id }) => id < after)
        .map(writeOwn),
    );
  });
  service.get("idea/ideaApi/getMyIdea", (context) =>
    writeOwn(findOwn(context, Number(context.req.query("id")))),
  );
  service.post("idea/ideaApi/addIdea", async (context) => {
    listOwn(context);
    const owner = service.requireAccount(context);
    const { entries } = await readForm(context);
    add({ path: null, ...entries, owner, time: Date.now(), status: 2, point: 0, remark: null });
  });
  service.post("idea/ideaApi/editMyIdea", async (context) => {
    const { id, deletesFile, entries } = await readForm(context);
    const idea = findOwn(context, id);
    // Whatever has changed is checked anew.
    return writeOwn(
      Object.assign(idea, { ...(deletesFile && { path: null }), ...entries, status: 2, remark: null }),
    );
  });

  service.get("category/categoryApi/getCategoriesName", () => ideaCategories);
  service.get("idea/ideaApi/getIdeas", (context) => {
    const isChosen = context.req.query("isChosen") === "1";
    return writePage(
      context,
      sampleIdeas.toReversed().filter(({ id }) => !isChosen || id % 3 === 0),
    );
  });
  service.get("idea/ideaApi/mostVisitedIdeas", (context) => writePage(context, sampleIdeas));
  service.get("idea/ideaApi/getIdea", (context) => {
    const asked = Number(context.req.query("id"));
    const approved = sent.find(({ id, status }) => id === asked && status === 1);
    if (approved) return writeOwn(approved);
    const found = sampleIdeas.find(({ id }) => id === asked);
    if (!found) throw new Refusal(404, "این ایده پیدا نشد.");
    return write(context, found);
  });

  service.get("idea/ideaApi/getOfflineIdeas", (context) => {
    // Nothing has changed since the samples were written.
    const isNew = Date.parse(context.req.query("modifiedAt") ?? "") < Date.parse("2022-02-01");
    return {
      createdCategories: isNew ? ideaCategories : [],
      updatedCategories: [],
      deletedIdeaCategories: [],
      createdIdeas: (isNew ? sampleIdeas : [])
        .map((idea) => write(context, idea))
        .map(({ category, creator, ...idea }) => ({
          ...idea,
          category_id: category.id,
          creatorUser: creator,
          isChosen: idea.id % 3 === 0,
        })),
      updatedIdeas: [],
      deletedIdeas: [],
    };
  });

  /** The page's number comes as the last id. */
  service.get("idea/ideaApi/getFavoriteIdeas", (context) => {
    const ids = service.bookmarks.itemsOf(service.requireAccount(context), "idea_id");
    const start = (Number(context.req.query("lastId") ?? 1) - 1) * bookmarksAPage;
    const ideas = ids.flatMap((id) => sampleIdeas.find((idea) => idea.id === id) ?? []);
    return unlessEmpty(ideas.slice(start, start + bookmarksAPage).map((idea) => write(context, idea)));
  });
}
