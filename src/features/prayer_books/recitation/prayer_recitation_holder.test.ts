import { beforeEach, expect, test } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import type { AudioPlayerService } from "../../media/audio/audio_player_service";
import { startSilentPlayer } from "../../media/audio/start_silent_player";
import type { PrayerRecitation } from "../records/prayer_recitation";
import { readText } from "../sources/prayer_texts";
import { PrayerRecitationHolder } from "./prayer_recitation_holder";

let player: AudioPlayerService;
let downloaded: string | undefined;

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
  downloaded = undefined;
  const findFile = async (link: string) => (link === downloaded ? new Blob() : undefined);
  ({ player } = await startSilentPlayer(undefined, findFile));
});

async function open(id: number): Promise<[PrayerRecitationHolder, readonly PrayerRecitation[]]> {
  const holder = new PrayerRecitationHolder(id);
  holder.open(await readText("pray", id));
  await expect.poll(() => holder.list.state.status).toBe("success");
  return [holder, (holder.list.state as { data: PrayerRecitation[] }).data];
}

test("the prayer's own recitation is chosen at first, later the one that plays", async () => {
  const [holder, [first, second]] = await open(46);
  expect(holder.state.chosen?.link).toBe(first!.link);
  expect(player.state.item).toBeUndefined();

  await holder.choose(second!);
  await expect.poll(() => player.state.status).toBe("playing");
  expect(player.state.item).toMatchObject({ title: "سوره احقاف", subtitle: "با صدای صدای نمونه ۲" });

  const [reopened] = await open(46);
  expect(reopened.state.chosen?.link).toBe(second!.link);
  expect(player.state.status).toBe("playing");
  const [other] = await open(47);
  expect(other.state.item?.link).not.toBe(player.state.item?.link);
});

test("a recitation that is on the phone comes before the prayer's own", async () => {
  const [, recitations] = await open(46);
  downloaded = recitations[1]!.link;
  const [holder] = await open(46);
  expect(holder.state.chosen?.link).toBe(downloaded);
});

test("a prayer without recitations has nothing to play", async () => {
  const [holder, recitations] = await open(36);
  expect([holder.state.item, recitations]).toEqual([undefined, []]);
});
