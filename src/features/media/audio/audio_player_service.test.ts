import { beforeEach, describe, expect, it, vi } from "vitest";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { startSounding } from "../start_sounding";
import { deleteAudioProgressByLink, loadAudioProgressByLink, saveAudioProgress } from "./audio_progress";
import { startSilentPlayer } from "./start_silent_player";

const link = (name: string) => `https://sounds.example/${name}.mp3`;
const first = { link: link("first"), title: "دعای عهد" };
const second = { link: link("second"), title: "زیارت آل یاسین" };

beforeEach(() => {
  serviceRegistry.clear();
  vi.stubGlobal("navigator", { onLine: true });
});

const place = async (name: string) => (await loadAudioProgressByLink(link(name)))?.position;

describe("the places and speeds of sounds", () => {
  it("keeps one row a link, which begins with its place alone", async () => {
    await startSilentPlayer();
    await Promise.all([
      saveAudioProgress(first.link, { position: 12_700.6, speed: 2, totalDuration: 60_000 }),
      saveAudioProgress(second.link, { speed: 1.5 }),
    ]);
    expect(await loadAudioProgressByLink(first.link)).toEqual({
      position: 12_700,
      speed: 1,
      totalDuration: 0,
    });
    expect(await loadAudioProgressByLink(second.link)).toEqual({ position: 0, speed: 1, totalDuration: 0 });
    await saveAudioProgress(first.link, { speed: 2, totalDuration: 60_000 });
    expect(await loadAudioProgressByLink(first.link)).toEqual({
      position: 12_700,
      speed: 2,
      totalDuration: 60_000,
    });
    await deleteAudioProgressByLink(first.link);
    expect(await loadAudioProgressByLink(first.link)).toBeUndefined();
  });
});

describe("the player", () => {
  it("goes on where each sound was left, at its speed", async () => {
    const { player, audio } = await startSilentPlayer();
    await saveAudioProgress(first.link, { position: 120_000 });
    await saveAudioProgress(first.link, { speed: 1.5 });
    await player.toggleAudioItemPlayback(first);
    await expect
      .poll(() => player.state)
      .toMatchObject({
        item: first,
        status: "playing",
        position: 120_000,
        duration: 600_000,
        speed: 1.5,
      });
    audio.elapse(10);
    await player.toggleAudioItemPlayback(second);
    await expect
      .poll(() => player.state)
      .toMatchObject({ item: second, status: "playing", position: 0, speed: 1 });
    expect(await place("first")).toBe(130_000);
    audio.elapse(5);
    await player.toggleAudioItemPlayback(second);
    expect(player.state.status).toBe("paused");
    expect(await place("second")).toBe(5000);
  });

  it("goes on when the browser loads the sound anew by itself", async () => {
    const { player, audio } = await startSilentPlayer();
    await player.toggleAudioItemPlayback(first);
    player.setAudioItemSpeed(first.link, 1.5);
    await expect.poll(() => player.state).toMatchObject({ status: "playing", speed: 1.5 });
    audio.elapse(30);
    audio.load();
    await expect
      .poll(() => audio)
      .toMatchObject({ currentTime: 30, duration: 600, playbackRate: 1.5, paused: false });
  });

  it("leaves the place alone once another window has played on from it", async () => {
    const { player, audio } = await startSilentPlayer();
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    audio.elapse(5);
    player.pause();
    await expect.poll(() => place("first")).toBe(5000);
    await saveAudioProgress(first.link, { position: 60_000 });
    player.savePlace();
    await saveAudioProgress(second.link, { position: 0 });
    expect(await place("first")).toBe(60_000);
  });

  it("begins anew where the stored place lies beyond the end", async () => {
    const { player } = await startSilentPlayer(() => 60);
    await saveAudioProgress(first.link, { position: 60_000 });
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state).toMatchObject({ status: "playing", position: 0 });
  });

  it("forgets the place of a sound that has ended or was stopped, and then plays it from the start", async () => {
    const { player, audio } = await startSilentPlayer(() => 60);
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    audio.elapse(20);
    expect(await place("first")).toBe(20_000);
    audio.elapse(60);
    expect(player.state).toMatchObject({ item: first, status: "ended", position: 60_000 });
    await expect.poll(() => place("first")).toBeUndefined();
    await player.play();
    expect(player.state).toMatchObject({ status: "playing", position: 0 });

    audio.elapse(20);
    player.stopAudioPlayback(second.link);
    expect(player.state.status).toBe("playing");
    player.stopAudioPlayback();
    expect(player.state).toMatchObject({ item: undefined, status: "stopped", position: 0 });
    await expect.poll(() => place("first")).toBeUndefined();
    player.seek(3000);
    player.pause();
    await player.play();
    expect(await place("first")).toBeUndefined();
    expect(player.state.status).toBe("stopped");
  });

  it("plays what was tapped last, and gives no sound the place of another", async () => {
    const arrivals = new Map<string, (seconds: number) => void>();
    const { player } = await startSilentPlayer(
      (address) => new Promise((resolve) => arrivals.set(address, resolve)),
    );
    await saveAudioProgress(first.link, { position: 120_000 });
    await saveAudioProgress(second.link, { position: 30_000 });
    await player.toggleAudioItemPlayback(first);
    void player.toggleAudioItemPlayback(second);
    void player.toggleAudioItemPlayback(first);
    await player.toggleAudioItemPlayback(second);
    await expect.poll(() => arrivals.has(second.link)).toBe(true);
    arrivals.get(first.link)!(600);
    expect(player.state).toMatchObject({ item: second, status: "loading", position: 30_000 });
    player.pause();
    expect(player.state.status).toBe("paused");
    arrivals.get(second.link)!(600);
    await expect
      .poll(() => player.state)
      .toMatchObject({ status: "paused", duration: 600_000, position: 30_000 });
    expect([await place("first"), await place("second")]).toEqual([120_000, 30_000]);
  });

  it.each([
    [12.7, 10, 22],
    [8.4, -10, 0],
    [595, 10, 600],
  ])("goes from %d s by %d s to %d s", async (from, step, to) => {
    const { player, audio } = await startSilentPlayer();
    player.seekBy(step * 1000);
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    audio.elapse(from);
    player.seekBy(step * 1000);
    expect(player.state.position).toBe(to * 1000);
  });

  it("says when a sound can't be loaded, and goes on at its place when it is tried again", async () => {
    let length: number | undefined;
    const { player, failures } = await startSilentPlayer(() => length);
    await saveAudioProgress(first.link, { position: 42_000 });
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => failures).toEqual(["failed"]);
    expect(player.state).toMatchObject({ item: first, status: "paused", position: 42_000 });
    length = 600;
    await player.play();
    await expect.poll(() => player.state).toMatchObject({ status: "playing", position: 42_000 });
    expect(await place("first")).toBe(42_000);
  });

  it("gives a silent server up", async () => {
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    const { player, failures } = await startSilentPlayer(() => new Promise(() => {}));
    await player.toggleAudioItemPlayback(first);
    expect(player.state.status).toBe("loading");
    vi.advanceTimersByTime(80_000);
    vi.useRealTimers();
    expect([player.state.status, failures]).toEqual(["paused", ["failed"]]);
  });

  it("asks anew for the rest of a sound whose connection broke", async () => {
    const { player, audio, failures } = await startSilentPlayer();
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    audio.elapse(42);
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    audio.dispatchEvent(new Event("waiting"));
    vi.advanceTimersByTime(5000);
    audio.dispatchEvent(new Event("progress"));
    vi.advanceTimersByTime(5000);
    expect(player.state.status).toBe("playing");
    vi.advanceTimersByTime(5000);
    vi.useRealTimers();
    expect(player.state.status).toBe("waiting");
    await expect.poll(() => player.state).toMatchObject({ status: "playing", position: 42_000 });
    expect(failures).toEqual([]);
  });

  it("goes on where it was moved to while its copy was looked for", async () => {
    let findFile = async (): Promise<Blob | undefined> => undefined;
    const { player, audio } = await startSilentPlayer(undefined, () => findFile());
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    audio.elapse(42);
    findFile = async () => {
      player.seekBy(10_000);
      return undefined;
    };
    audio.breakOff();
    await expect.poll(() => player.state).toMatchObject({ status: "playing", position: 52_000 });
  });

  it("goes on by itself when the line comes back, and says when it stays away", async () => {
    const { player, audio, failures } = await startSilentPlayer();
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    audio.elapse(42);
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date"] });
    const loseLine = async (milliseconds: number) => {
      vi.stubGlobal("navigator", { onLine: false });
      audio.breakOff();
      await vi.advanceTimersByTimeAsync(milliseconds);
      vi.stubGlobal("navigator", { onLine: true });
    };
    await loseLine(50_000);
    expect(player.state.status).toBe("waiting");
    await vi.advanceTimersByTimeAsync(5000);
    expect(player.state).toMatchObject({ status: "playing", position: 42_000 });

    audio.elapse(3);
    await loseLine(50_000);
    await player.toggleAudioItemPlayback(first);
    await vi.advanceTimersByTimeAsync(5000);
    expect(player.state).toMatchObject({ status: "paused", position: 45_000 });
    expect(failures).toEqual([]);

    await player.play();
    await vi.advanceTimersByTimeAsync(0);
    await loseLine(70_000);
    vi.useRealTimers();
    expect([player.state.status, failures]).toEqual(["paused", ["offline"]]);
  });

  it("gives a file up that always breaks off at the same place", async () => {
    const { player, audio, failures } = await startSilentPlayer();
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date"] });
    const breakOffAfter = async (seconds: number) => {
      audio.elapse(seconds);
      audio.breakOff();
      await vi.advanceTimersByTimeAsync(5000);
    };
    await breakOffAfter(42);
    await breakOffAfter(42);
    let tries = 0;
    for (; tries < 50 && failures.length === 0; tries++) await breakOffAfter(0.001);
    vi.useRealTimers();
    expect([player.state.status, failures, tries]).toEqual(["paused", ["failed"], 12]);
  });

  it("tries a sound that follows by itself for a minute when its file is missing", async () => {
    const { player, failures } = await startSilentPlayer(() => undefined);
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date"] });
    await player.playNext(first);
    await vi.advanceTimersByTimeAsync(50_000);
    expect(player.state.status).toBe("waiting");
    await vi.advanceTimersByTimeAsync(10_000);
    vi.useRealTimers();
    expect([player.state.status, failures]).toEqual(["paused", ["failed"]]);
  });

  it("can be moved and made faster while a sound that follows by itself waits for its first line", async () => {
    const { player } = await startSilentPlayer();
    await saveAudioProgress(first.link, { position: 42_000 });
    vi.stubGlobal("navigator", { onLine: false });
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date"] });
    await player.playNext(first);
    player.seekBy(-10_000);
    player.setAudioItemSpeed(first.link, 1.5);
    await vi.advanceTimersByTimeAsync(50_000);
    expect(player.state).toMatchObject({ status: "waiting", position: 32_000, speed: 1.5 });
    vi.stubGlobal("navigator", { onLine: true });
    await vi.advanceTimersByTimeAsync(5000);
    vi.useRealTimers();
    expect(player.state).toMatchObject({ status: "playing", position: 32_000, speed: 1.5 });
  });

  it("plays downloaded copies without a network, and lets what plays go on when there is none", async () => {
    const { player, failures } = await startSilentPlayer(
      (address) => (address.startsWith("blob:") ? 600 : undefined),
      async (wanted) => (wanted === first.link ? new Blob(["sound"]) : undefined),
    );
    vi.stubGlobal("navigator", { onLine: false });
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    await player.toggleAudioItemPlayback(second);
    expect(player.state).toMatchObject({ item: first, status: "playing" });
    expect(failures).toEqual(["offline"]);
  });

  it("plays what was tapped last, also when an earlier copy takes longer to be found", async () => {
    let findFirst = () => {};
    const searched = new Promise<void>((resolve) => {
      findFirst = resolve;
    });
    const { player } = await startSilentPlayer(undefined, async (wanted) => {
      if (wanted === first.link) await searched;
      return new Blob(["sound"]);
    });
    vi.stubGlobal("navigator", { onLine: false });
    const earlier = player.toggleAudioItemPlayback(first);
    await player.toggleAudioItemPlayback(second);
    findFirst();
    await earlier;
    expect(player.state.item).toBe(second);
  });

  it("never touches an address that isn't on the web", async () => {
    const { player, audio, failures } = await startSilentPlayer();
    await player.toggleAudioItemPlayback({ link: "file:///etc/passwd", title: "" });
    expect([audio.src, player.state.item, failures]).toEqual(["", undefined, ["failed"]]);
  });

  it("is paused by whatever else begins to sound, and pauses it in turn", async () => {
    const { player, audio } = await startSilentPlayer();
    await player.toggleAudioItemPlayback(first);
    await expect.poll(() => player.state.status).toBe("playing");
    audio.elapse(7);
    const pauseVideo = vi.fn();
    startSounding(pauseVideo);
    expect(player.state.status).toBe("paused");
    expect(await place("first")).toBe(7000);
    await player.play();
    expect(player.state.status).toBe("playing");
    expect(pauseVideo).toHaveBeenCalledOnce();
  });
});
