import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { openPrivateFiles } from "../../../platform/files/open_private_files";
import { showToastMessage } from "../../../ui/feedback/toast";
import { startSounding } from "../../media";

/** The recording of a saved dhikr: heard once with a tap, or over and over, each time counting one. */
export class DhikrRecording extends StateHolder<"silent" | "once" | "again"> {
  readonly #audio = new Audio();
  readonly #count: () => boolean;
  #path: string | undefined;

  /** `count` counts one and tells whether the run goes on. */
  constructor(count: () => boolean) {
    super("silent");
    this.#count = count;
    this.#audio.addEventListener("play", () => startSounding(this.stop));
    this.#audio.addEventListener("ended", () => {
      if (this.state === "again" && this.#count()) this.#play("again");
      else this.emit("silent");
    });
  }

  get path(): string | undefined {
    return this.#path;
  }

  async use(path: string | undefined): Promise<void> {
    if (path === this.#path) return;
    this.stop();
    this.#path = path;
    this.#release();
    const file = path && (await openPrivateFiles().read(path));
    if (file && path === this.#path && !this.closed) this.#audio.src = URL.createObjectURL(file);
  }

  playOnce(): void {
    this.#audio.currentTime = 0;
    this.#play("once");
  }

  toggleLoop(): void {
    if (this.state === "silent") this.#play("again");
    else this.stop();
  }

  readonly stop = (): void => {
    this.#audio.pause();
    this.emit("silent");
  };

  #play(mode: "once" | "again"): void {
    this.emit(mode);
    this.#audio.play().catch((error) => {
      if (error.name === "AbortError") return;
      handleGlobalException(error);
      this.emit("silent");
      showToastMessage(text("error_occurred"));
    });
  }

  #release(): void {
    if (this.#audio.src) URL.revokeObjectURL(this.#audio.src);
    this.#audio.removeAttribute("src");
  }

  override close(): void {
    this.stop();
    this.#release();
    super.close();
  }
}
