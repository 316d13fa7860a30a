import { parseServiceAddress } from "../../../../core/links/parse_secure_address";
import { StateHolder } from "../../../../core/state/state_holder";
import { spellNumberInAppLanguage } from "../../../../l10n/spell_number_in_app_language";
import { text } from "../../../../l10n/texts";
import { type AudioItem, type AudioRepeatMode, audioPlayer } from "../../../media";
import { isOfWholePlace, type QuranRecitation } from "../../records/quran_recitation";
import type { QuranReaderContent } from "../quran_reader_holder";

interface QuranAudioState {
  /** What there is to hear of the place and of the page shown. */
  readonly available: readonly QuranRecitation[];
  readonly chosen?: QuranRecitation;
  /** The chosen one for the player. */
  readonly item?: AudioItem;
  /** "Sorted" goes on with the next page or place. */
  readonly repeatMode: AudioRepeatMode;
  /** The player is folded away otherwise. */
  readonly isBarOpen: boolean;
}

/** The kind of the reader's sounds in the player. */
const quranAudioKind = "quran_offline";

/** What is recited of the place that is read. The voice that was heard stays from page to page. */
export class QuranAudioHolder extends StateHolder<QuranAudioState> {
  #content: QuranReaderContent | undefined;
  #page: number | undefined;
  #heard: QuranRecitation | undefined;

  constructor() {
    super({ available: [], repeatMode: "First", isBarOpen: true });
    this.atClose(audioPlayer().subscribe(this.#follow));
  }

  /**
   * A page is shown, by its place among those of the text; without one the text scrolls. Gives whether it has just been
   * recited to its end: suras share pages, and in sequence each is heard once.
   */
  showPage(content: QuranReaderContent, page?: number): boolean {
    this.#content = content;
    this.#page = page;
    const pageId = page === undefined ? undefined : content.pages[page]?.[0]?.page;
    const available = content.recitations
      .filter((each) => isOfWholePlace(each) || each.of === pageId)
      .flatMap((each) => {
        const link = parseServiceAddress(each.link)?.href;
        return link ? { ...each, link } : [];
      });

    const player = audioPlayer();
    const { item, status } = player.state;
    const current = available.find(({ link }) => link === item?.link);
    this.#heard = current ?? this.#heard;
    const sameVoice = this.#findSameVoice(available);
    const inSequence = this.state.repeatMode === "Sorted" && item?.kind === quranAudioKind;
    const next = inSequence && status !== "paused" ? sameVoice : undefined;
    this.#choose(next ?? current ?? sameVoice ?? available[0], available);
    if (!this.#heard) void this.#chooseDownloaded();

    if (!current && isOfOnePage(item)) player.pause();
    const isHeard = next !== undefined && next === current && status === "ended" && isOfOnePage(item);
    if (next && !isHeard) void player.playNext(this.#makeItem(next), isOfOnePage(item) ? 0 : undefined);
    return isHeard;
  }

  /** Plays a recitation that the user has chosen. It counts as chosen once the player has taken it. */
  async choose(recitation: QuranRecitation): Promise<void> {
    if (!audioPlayer().isAudioItemPlaying(recitation.link)) await this.toggle(this.#makeItem(recitation));
  }

  async play(): Promise<void> {
    if (this.state.chosen) await this.choose(this.state.chosen);
  }

  /** Plays or pauses a recitation. That of a page begins anew when another one has replaced it. */
  async toggle(item = this.state.item): Promise<void> {
    const player = audioPlayer();
    if (item) await player.toggleAudioItemPlayback(item, isOfOnePage(player.state.item) ? 0 : undefined);
  }

  setRepeatMode(repeatMode: AudioRepeatMode): void {
    this.emit({ ...this.state, repeatMode });
  }

  openBar(isBarOpen: boolean): void {
    this.emit({ ...this.state, isBarOpen });
  }

  /** Plays on from page to page and from place to place. */
  playInSequence(): Promise<void> {
    this.emit({ ...this.state, repeatMode: "Sorted", isBarOpen: true });
    return this.play();
  }

  /** What the recitation of a page or a place is called. */
  titleOf({ kind }: QuranRecitation): string {
    const word = text(kind.startsWith("normal") ? "audio" : "audio_translation");
    const { title, location } = this.#content!;
    const isOfPart = !kind.endsWith("Full") && location.kind !== "page";
    const ofPage = isOfPart ? text("page_of", spellNumberInAppLanguage(this.#page! + 1)) : "";
    return `${word} ${title} ${ofPage}`.trim();
  }

  #findSameVoice(available: readonly QuranRecitation[]): QuranRecitation | undefined {
    const ofKind = available.filter(({ kind }) => kind === this.#heard?.kind);
    return ofKind.find(({ reciter }) => reciter.id === this.#heard?.reciter.id) ?? ofKind[0];
  }

  /**
   * Until something was heard here, the recitation that the user has taken along comes first: it needs no network. A
   * translation is heard only by whoever chooses it.
   */
  async #chooseDownloaded(): Promise<void> {
    const { available } = this.state;
    const recited = available.filter(({ kind }) => kind.startsWith("normal"));
    const downloaded = await audioPlayer().findDownloaded(recited);
    if (downloaded && !this.#heard && this.state.available === available) this.#choose(downloaded, available);
  }

  readonly #follow = (): void => {
    const { chosen, available } = this.state;
    const link = audioPlayer().state.item?.link;
    const held = available.find((recitation) => recitation.link === link);
    this.#heard = held ?? this.#heard;
    if (held && held !== chosen) this.#choose(held, available);
  };

  #choose(chosen: QuranRecitation | undefined, available: readonly QuranRecitation[]): void {
    this.emit({ ...this.state, available, chosen, item: chosen && this.#makeItem(chosen) });
  }

  #makeItem(recitation: QuranRecitation): AudioItem {
    const { kind, number } = this.#content!.location;
    const place = { [kind]: number, goesOn: true };
    return {
      link: recitation.link,
      title: this.titleOf(recitation),
      subtitle: recitation.reciter.name && `${text("with_voice")} ${recitation.reciter.name}`,
      picture: "/images/quran_image.png",
      kind: quranAudioKind,
      offlineHint: "sound_not_available",
      page: {
        screen: "quran_offline_details",
        values: isOfWholePlace(recitation) ? place : { ...place, page: recitation.of },
      },
    };
  }
}

/** Whether a sound of the player is the reader's own and belongs to one page. */
const isOfOnePage = (item: AudioItem | undefined): boolean =>
  item?.page?.screen === "quran_offline_details" && item.page.values.page !== undefined;
