import { parseServiceAddress } from "../../../../core/links/parse_secure_address";
import { StateHolder } from "../../../../core/state/state_holder";
import { spellNumberInAppLanguage } from "../../../../l10n/spell_number_in_app_language";
import { text } from "../../../../l10n/texts";
import { type AudioItem, type AudioRepeatMode, audioPlayer } from "../../../media";
import { isOfWholePlace, type QuranRecitation } from "../../records/quran_recitation";
import type { QuranReaderArguments, QuranReaderContent } from "../quran_reader_holder";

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
export const quranAudioKind = "quran_offline";

/** What a sound of the player recites, if it is the reader's own. */
export const recitedPlace = (item: AudioItem | undefined): QuranReaderArguments | undefined =>
  item?.page?.screen === "quran_offline_details" ? item.page.values : undefined;

/** What is recited of the place that is read. The chosen voice stays from page to page. */
export class QuranAudioHolder extends StateHolder<QuranAudioState> {
  #content: QuranReaderContent | undefined;
  #page: number | undefined;

  constructor() {
    super({ available: [], repeatMode: "First", isBarOpen: true });
  }

  /** A page is shown, by its place among those of the text; without one the text scrolls. */
  showPage(content: QuranReaderContent, page?: number): void {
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
    const sameVoice = this.#findSameVoice(available);
    const inSequence = this.state.repeatMode === "Sorted" && item?.kind === quranAudioKind;
    const next = inSequence && status !== "paused" ? sameVoice : undefined;
    this.#choose(next ?? current ?? sameVoice ?? available[0], available);

    if (next) void this.play();
    else if (!current && isOfOnePage(item)) player.pause();
  }

  /** Plays a recitation that the user has chosen. */
  choose(recitation: QuranRecitation): Promise<void> {
    this.#choose(recitation, this.state.available);
    return this.play();
  }

  async play(): Promise<void> {
    const { item } = this.state;
    if (item && !audioPlayer().isAudioItemPlaying(item.link)) await this.toggle();
  }

  async toggle(): Promise<void> {
    if (this.state.item) await audioPlayer().toggleAudioItemPlayback(this.state.item);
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
    const { chosen } = this.state;
    const ofKind = available.filter(({ kind }) => kind === chosen?.kind);
    return ofKind.find(({ reciter }) => reciter.id === chosen?.reciter.id) ?? ofKind[0];
  }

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
const isOfOnePage = (item: AudioItem | undefined): boolean => recitedPlace(item)?.page !== undefined;
