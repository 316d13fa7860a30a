import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { openPrivateFiles } from "../../../platform/files/open_private_files";
import { showToastMessage } from "../../../ui/feedback/toast";
import { ClipPlayer } from "../../media";

/** The recording of a saved dhikr: heard once with a tap, or over and over, each time counting one. */
export class DhikrRecording extends StateHolder<"silent" | "once" | "again"> {
  readonly #player: ClipPlayer;
  #path: string | undefined;
  #clip: Blob | undefined;

  #count: () => boolean = () => false;

  constructor() {
    super("silent");
    const audio = new Audio();
    this.#player = new ClipPlayer(audio, () => this.#fail());
    // The end of a recording is told as a pause first.
    audio.addEventListener("pause", () => !audio.ended && this.emit("silent"));
    audio.addEventListener("ended", () => {
      if (this.state === "again" && this.#count()) this.#play("again");
      else this.emit("silent");
    });
  }

  /** `count` counts one that was heard, and tells whether the run goes on. */
  follow(count: () => boolean): void {
    this.#count = count;
  }

  get path(): string | undefined {
    return this.#path;
  }

  async use(path: string | undefined): Promise<void> {
    if (path === this.#path) return;
    this.stop();
    this.#path = path;
    this.#clip = undefined;
    const file = path && (await openPrivateFiles().read(path));
    if (file && path === this.#path) this.#clip = file;
  }

  playOnce(): void {
    this.#play("once", true);
  }

  toggleLoop(): void {
    if (this.state === "silent") this.#play("again");
    else this.stop();
  }

  stop(): void {
    this.#player.pause();
    this.emit("silent");
  }

  #play(mode: "once" | "again", fromStart = false): void {
    this.emit(mode);
    if (this.#clip) void this.#player.play(this.#clip, { fromStart });
    else this.#fail();
  }

  #fail(): void {
    this.emit("silent");
    showToastMessage(text("error_occurred"));
  }

  override close(): void {
    this.#player.close();
    super.close();
  }
}
