import { expect, it, vi } from "vitest";
import { posts as samplePosts } from "../../../service/samples/organisations";
import { startSignedInTestSession, startTestSession } from "../../../service/start_test_session";
import { MarkHolder } from "../reactions/marks/mark_holder";
import { contactLink } from "./contact/contact_link";
import { OrganisationRepository } from "./organisation_repository";
import { PostList } from "./posts/post_list";
import { shortNumber } from "./short_number";

const workshop = 3;
const postId = ({ id }: { id: number }) => id;

it("reads an organisation with all that its page shows, and whether the user follows it", async () => {
  await startSignedInTestSession();
  const repository = new OrganisationRepository();
  expect(await repository.readOrganisation(workshop)).toMatchObject({ isVerified: true, isFollowed: false });
  await repository.setFollowed(workshop, true);
  const organisation = await repository.readOrganisation(workshop);
  expect(organisation.isFollowed).toBe(true);
  expect(organisation.categories).toHaveLength(3);
  expect([...organisation.contact.keys()].slice(0, 3)).toEqual(["email", "publicPhoneNumber", "bale"]);
  // Only the director's number, which nobody is shown.
  expect((await repository.readOrganisation(4)).contact.size).toBe(0);
});

it("shows the page though the follow can't be learnt", async () => {
  await startSignedInTestSession({}, ({ url }) =>
    url.includes("getMyPortalsMobile") ? new Response(null, { status: 500 }) : undefined,
  );
  expect(await new OrganisationRepository().readOrganisation(1)).toMatchObject({ isFollowed: false });
});

it("shows each post of an organisation once, with its counts", async () => {
  const { requests } = await startTestSession();
  const posts = new PostList({ organisationId: workshop });
  await posts.load();
  await vi.waitFor(() => expect(posts.state.items[0]!.likes).toBeGreaterThan(0));
  while (posts.state.hasNext) await posts.loadNext();
  expect(new Set(posts.state.items.map(({ id }) => id)).size).toBe(70);
  expect(new Set(posts.state.items.map(({ kind }) => kind)).size).toBe(4);
  const pages = requests.filter(({ url }) => url.includes("getContents")).map(({ url }) => new URL(url));
  expect(pages.slice(0, 3).map(({ searchParams }) => searchParams.get("page"))).toEqual([null, "2", "3"]);
  expect(pages[0]!.searchParams.get("chosen")).toBe("1");
});

it("shows all posts of a collection whose numbers are too many for one address", async () => {
  const { requests } = await startTestSession();
  // Most of them are of posts that are gone.
  const collection = new PostList({ postIds: [...Array(1150).keys()] });
  await collection.load();
  while (collection.state.hasNext) await collection.loadNext();
  expect(collection.state.items.map(postId).toSorted()).toEqual(samplePosts.map(postId).toSorted());
  expect(Math.max(...requests.map(({ url }) => url.length))).toBeLessThan(8000);
});

it.each([
  ["are long in coming", () => new Promise<Response>(() => {})],
  ["can't be had", () => new Response(null, { status: 500 })],
])("shows the posts though their counts %s", async (_, answerCounts) => {
  await startTestSession({}, ({ url }) =>
    url.includes("getPostsCommonInfoMobile") ? answerCounts() : undefined,
  );
  const posts = new PostList({ organisationId: workshop, kind: "video" });
  await posts.load();
  expect(posts.state.status).toBe("success");
  expect(posts.state.items.every(({ kind }) => kind === "video")).toBe(true);
});

it("keeps a like that is newer than the counts", async () => {
  let sendCounts: (() => void) | undefined;
  await startSignedInTestSession({}, ({ url }) => {
    if (!url.includes("getPostsCommonInfoMobile") || sendCounts) return undefined;
    const data = { counts: [{ id: 900, likes: 5, comments: 0 }], liked: [], favourited: [] };
    return new Promise((resolve) => {
      sendCounts = () => resolve(Response.json({ data }));
    });
  });
  const posts = new PostList({ postIds: [900] });
  await posts.load();
  await new MarkHolder("like", { kind: "organization", id: 900 }, false).toggle();
  sendCounts!();
  await vi.waitFor(() => expect(posts.state.items[0]!.likes).toBeGreaterThan(5));
  expect(posts.state.items[0]!.isLiked).toBe(true);
});

it("a like shows at once in every list that holds the post, and goes back when it fails", async () => {
  let answerLike: ((answer: Response) => void) | undefined;
  await startSignedInTestSession({}, ({ url }) =>
    url.includes("likeApi") ? new Promise((resolve) => (answerLike = resolve)) : undefined,
  );
  const all = new PostList({ organisationId: 1 });
  await all.load();
  const { id } = all.state.items[0]!;
  const one = new PostList({ postIds: [id] });
  await one.load();
  for (const posts of [all, one])
    await vi.waitFor(() => expect(posts.state.items[0]!.likes).toBeGreaterThan(0));
  const { likes } = one.state.items[0]!;
  const expectLike = (isLiked: boolean) => {
    for (const { state } of [all, one])
      expect(state.items[0]).toMatchObject({ isLiked, likes: isLiked ? likes + 1 : likes });
  };
  const toggling = new MarkHolder("like", { kind: "organization", id }, false).toggle();
  await vi.waitFor(() => expect(answerLike).toBeDefined());
  expectLike(true);
  answerLike!(new Response(null, { status: 500 }));
  expect(await toggling).toMatchObject({ statusCode: 500 });
  expectLike(false);
});

it.each([
  [999, "999"],
  [1000, "1.0 هزار"],
  [999_950, "1000.0 هزار"],
  [1_240_000, "1.2 میلیون"],
])("writes %i in little room", (count, written) => expect(shortNumber(count)).toBe(written));

it("adds nobody to the mail to an organisation", () => {
  expect(contactLink("email", "a@example.org?bcc=b@example.org")).toBe("mailto:a@example.org");
});
