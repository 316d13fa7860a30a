import type { Context } from "hono";
import { findPage } from "../find_page";
import { Refusal } from "../refusal";
import { ideaCategories, type SampleIdea, sampleIdeas } from "../samples/ideas";
import type { StandIn } from "../stand_in";

const bookmarksAPage = 30;

/** The ideas that everybody can read. */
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
    findPage(context, ideas, ({ title }) => title).map((idea) => write(context, idea));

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
    const found = sampleIdeas.find(({ id }) => id === Number(context.req.query("id")));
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
    return ids
      .flatMap((id) => sampleIdeas.find((idea) => idea.id === id) ?? [])
      .slice(start, start + bookmarksAPage)
      .map((idea) => write(context, idea));
  });
}
