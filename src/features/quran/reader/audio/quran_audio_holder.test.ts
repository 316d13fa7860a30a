import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../../../service/open_test_databases";
import { startTestSession } from "../../../../../service/start_test_session";
import type { AudioPlayerService } from "../../../media/audio/audio_player_service";
import type { SilentAudio } from "../../../media/audio/silent_audio";
import { startSilentPlayer } from "../../../media/audio/start_silent_player";
import {
  type QuranReaderArguments,
  type QuranReaderContent,
  QuranReaderHolder,
} from "../quran_reader_holder";
import { QuranAudioHolder } from "./quran_audio_holder";

let player: AudioPlayerService;
let sound: SilentAudio;
let downloaded: string | undefined;

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
  downloaded = undefined;
  const findFile = async (link: string) => (link === downloaded ? new Blob() : undefined);
  ({ player, audio: sound } = await startSilentPlayer(() => 6, findFile));
});

afterEach(() => void vi.unstubAllGlobals());

async function load(values: QuranReaderArguments): Promise<QuranReaderContent> {
  const holder = new QuranReaderHolder(values);
  await holder.load();
  return (holder.state as { data: QuranReaderContent }).data;
}

const isPlaying = () => expect.poll(() => player.state.status).toBe("playing");
const chosen = ({ state: { chosen } }: QuranAudioHolder) =>
  `${chosen?.kind} ${chosen?.of} ${chosen?.reciter.id}`;
const ofKind = (audio: QuranAudioHolder, kind: string) =>
  audio.state.available.filter((each) => each.kind === kind);

test("a text that scrolls has the recordings of the whole place, a page its own besides", async () => {
  const [sura, page] = [await load({ sura: 2 }), await load({ page: 40 })];
  const audio = new QuranAudioHolder();
  audio.showPage(sura);
  expect(chosen(audio)).toBe("normalReaderFull 2 1");
  expect(audio.state.available).toHaveLength(3);
  audio.showPage(sura, 1);
  expect(ofKind(audio, "normalReader").map(({ of }) => of)).toEqual([3, 3]);
  expect(audio.titleOf(ofKind(audio, "normalReader")[0]!)).toBe("صوت سوره بقره صفحه دو");

  const other = new QuranAudioHolder();
  other.showPage(page, 0);
  expect(chosen(other)).toBe("normalReader 40 1");
  expect(other.state.item?.page?.values).toEqual({ page: 40, goesOn: true });
  expect(other.titleOf(other.state.chosen!)).toBe("صوت صفحه 40");
});

test("turning a page silences the one before, keeps its voice, and leaves other sounds alone", async () => {
  const content = await load({ sura: 2 });
  const audio = new QuranAudioHolder();
  audio.showPage(content, 0);
  await audio.choose(ofKind(audio, "normalReader")[1]!);
  await isPlaying();
  audio.showPage(content, 1);
  expect([chosen(audio), player.state.status]).toEqual(["normalReader 3 2", "paused"]);

  await audio.choose(ofKind(audio, "normalReaderFull")[1]!);
  await isPlaying();
  audio.showPage(content, 2);
  expect([chosen(audio), player.state.status]).toEqual(["normalReaderFull 2 2", "playing"]);
  // The reader is opened again while it plays.
  const reopened = new QuranAudioHolder();
  reopened.showPage(content, 5);
  expect([chosen(reopened), player.state.status]).toEqual(["normalReaderFull 2 2", "playing"]);

  await player.toggleAudioItemPlayback({ link: "https://sounds.example/talk.mp3", title: "سخنرانی" });
  await isPlaying();
  audio.showPage(content, 3);
  expect(player.state.item?.title).toBe("سخنرانی");
  expect(player.state.status).toBe("playing");
});

test("until something was heard, a recitation that is on the phone comes first, of the place or of the page", async () => {
  const content = await load({ sura: 2 });
  const audio = new QuranAudioHolder();
  const choiceWith = async (kind: string, place: number) => {
    audio.showPage(content, 1);
    downloaded = ofKind(audio, kind)[place]!.link;
    audio.showPage(content, 1);
    await player.findDownloaded(audio.state.available);
    return chosen(audio);
  };
  expect(await choiceWith("normalReaderFull", 1)).toBe("normalReaderFull 2 2");
  expect(await choiceWith("normalReader", 1)).toBe("normalReader 3 2");
  expect(await choiceWith("statementReader", 0)).toBe("normalReaderFull 2 1");
  await audio.choose(ofKind(audio, "normalReader")[0]!);
  await isPlaying();
  expect(await choiceWith("normalReader", 1)).toBe("normalReader 3 1");
});

test("without a network, a voice that isn't on the phone is not chosen, and the one that sounds can be paused", async () => {
  const audio = new QuranAudioHolder();
  audio.showPage(await load({ sura: 2 }), 0);
  await audio.play();
  await isPlaying();
  vi.stubGlobal("navigator", { onLine: false });
  await audio.choose(ofKind(audio, "normalReaderFull")[1]!);
  expect(chosen(audio)).toBe("normalReaderFull 2 1");
  expect([player.state.item, player.state.status]).toEqual([audio.state.item, "playing"]);
  await audio.toggle();
  expect(player.state.status).toBe("paused");
});

test("a page's recitation begins anew after another one, other sounds go on", async () => {
  const talk = { link: "https://sounds.example/talk.mp3", title: "سخنرانی" };
  const audio = new QuranAudioHolder();
  audio.showPage(await load({ page: 40 }), 0);
  const [first, second] = audio.state.available;
  const hear = async (start: () => Promise<void>, seconds: number) => {
    await start();
    await isPlaying();
    const { position } = player.state;
    sound.elapse(seconds);
    return position;
  };
  await hear(() => player.toggleAudioItemPlayback(talk), 2);
  await hear(() => audio.choose(first!), 3);
  await hear(() => audio.choose(second!), 1);
  expect(await hear(() => audio.choose(first!), 0)).toBe(0);
  expect(await hear(() => player.toggleAudioItemPlayback(talk), 0)).toBe(2000);
});

test("in sequence the next page is recited by the same voice, also after a gap in the line, unless the user has paused it", async () => {
  const content = await load({ sura: 2 });
  const audio = new QuranAudioHolder();
  audio.showPage(content, 0);
  await audio.choose(ofKind(audio, "normalReader")[1]!);
  await audio.playInSequence();
  await isPlaying();
  sound.elapse(10);
  expect(player.state.status).toBe("ended");
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  vi.stubGlobal("navigator", { onLine: false });
  audio.showPage(content, 1);
  await vi.advanceTimersByTimeAsync(1000);
  vi.stubGlobal("navigator", { onLine: true });
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  await isPlaying();
  expect([chosen(audio), player.state.item]).toEqual(["normalReader 3 2", audio.state.item]);

  player.pause();
  audio.showPage(content, 2);
  expect([chosen(audio), player.state.status]).toEqual(["normalReader 4 2", "paused"]);
});

test("a page that two suras share is recited once in sequence", async () => {
  const audio = new QuranAudioHolder();
  expect(audio.showPage(await load({ sura: 113 }), 0)).toBe(false);
  await audio.choose(ofKind(audio, "normalReader")[0]!);
  await audio.playInSequence();
  await isPlaying();
  sound.elapse(10);
  expect(audio.showPage(await load({ sura: 114 }), 0)).toBe(true);
  expect(player.state.status).toBe("ended");
});
