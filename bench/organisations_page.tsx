import {
  answerRequests,
  findDrawn,
  leaveScreens,
  openScreen,
  signInSomebody,
  startApp,
  timeScreen,
} from "./app_screens";
import { compareTimes, pause, time } from "./compare";
import { flickList, measureFrames } from "./measure_frames";

/** Has posts of all kinds. */
const id = 3;
const page = ["PortalPageScreen", { id }] as const;
const contentsPath = "/v1/organizationsContent/contentApi/getContents/";
const timeRequest = (path: string) => () => time(async () => (await fetch(path)).json());

/** Asks for 300 posts. */
const allPosts = "300";
const pageSize = 15;

/** Of the stand-in's own posts, by turns a video, a picture and a text. */
async function writePosts(page: number): Promise<string> {
  const samples = await Promise.all(
    [4, 3, 2].map(async (kind) => {
      const { data } = await (await fetch(`${contentsPath}?portal_id=${id}&contentType_id=${kind}`)).json();
      return data[0];
    }),
  );
  const count = page * pageSize > Number(allPosts) ? 0 : pageSize;
  const posts = Array.from({ length: count }, (_, place) => ({
    ...samples[place % samples.length],
    id: (page - 1) * pageSize + place + 1,
  }));
  return JSON.stringify({ data: posts });
}

const organisationsBench = {
  /** From a tap on an organisation to its head. */
  measureHead: () =>
    compareTimes(
      () => timeScreen(...page, "h1"),
      timeRequest(`/v1/organizationsPortal/portalApi/getPortal/?id=${id}`),
    ),

  /** From a tap on the tab with its posts to the first of them. */
  measurePosts(): Promise<number> {
    const open = async () => {
      await openScreen(...page, "h1");
      // What the first tab loads is on its way.
      await pause(800);
      const taken = await time(async () => {
        document.querySelector<HTMLElement>("[role=tab]:nth-child(2)")!.click();
        await findDrawn("article");
      });
      await leaveScreens();
      return taken;
    };
    return compareTimes(open, timeRequest(`${contentsPath}?portal_id=${id}&chosen=1`));
  },

  /** The time of each frame, in milliseconds, while its posts move. */
  async measureFrames(): Promise<number[]> {
    await openScreen("PortalPostsViewerScreen", { postIds: [Number(allPosts)], title: "" }, "article");
    const times = await measureFrames(1000, flickList(document.getElementById("root")!));
    await leaveScreens();
    return times;
  },
};

declare global {
  interface Window {
    organisationsBench: typeof organisationsBench;
  }
}

answerRequests(async ({ searchParams }) =>
  searchParams.get("content_ids") === allPosts
    ? writePosts(Number(searchParams.get("page") ?? 1))
    : undefined,
);
await startApp();
await signInSomebody();
window.organisationsBench = organisationsBench;
