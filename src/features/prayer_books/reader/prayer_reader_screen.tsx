import { useEffect, useEffectEvent, useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { ToolButton } from "../../../ui/controls/tool_button";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { showToastMessage } from "../../../ui/feedback/toast";
import { loadFonts } from "../../../ui/font_settings/load_fonts";
import { Skeleton } from "../../../ui/lists/skeleton";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { LookTools } from "../../../ui/reader/look_tools";
import { ReaderPlaceholder } from "../../../ui/reader/reader_placeholder";
import { OutsideFullScreen, ReaderScreen } from "../../../ui/reader/reader_screen";
import { type HeldLook, useReaderLook } from "../../../ui/reader/use_reader_look";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { FoldingPlayerBar, RoundPlayButton, useHeldLink } from "../../media";
import { sendAddView } from "../../reactions";
import { prayerFavorites } from "../favorites/prayer_favorites";
import { useFreshFavorites, usePrayerFavorite } from "../favorites/use_prayer_favorite";
import { PrayerRecitationHolder } from "../recitation/prayer_recitation_holder";
import { showReciterSheet } from "../recitation/show_reciter_sheet";
import { bookLooks } from "../records/book_looks";
import type { PrayerListItem } from "../records/book_part";
import { booksOfKinds, type PrayerKind } from "../records/prayer_kind";
import { type PrayerLook, prayerFontSections, readPrayerLook } from "./prayer_look";
import {
  type PrayerReaderArguments,
  type PrayerReaderContent,
  PrayerReaderHolder,
} from "./prayer_reader_holder";
import { PrayerRows } from "./prayer_rows";

interface Reader {
  /** The path of a shared link. */
  readonly path: string;
  readonly hasExegesis?: boolean;
}

const readers: Readonly<Record<PrayerKind, Reader>> = {
  pray: { path: "prayer" },
  mafatih: { path: "mafatih" },
  sahifeh: { path: "sahifeh" },
  nahjol: { path: "nahjolbalaghe", hasExegesis: true },
  sahifehKamel: { path: "sahifehKamel", hasExegesis: true },
};

interface ScreenProps {
  args: PrayerReaderArguments;
}

/** A text of one of the prayer books. */
function PrayerReaderScreen({ kind, args }: ScreenProps & { kind: PrayerKind }) {
  const { path } = readers[kind];
  // The collections of prayers share their fonts, each has a colour of its own.
  const book = kind === "pray" ? "imamZamanSpecial" : booksOfKinds[kind];
  const { color } = bookLooks[args.book ?? book];
  const hasRecitations = kind === "pray";
  const holder = useHolder(
    () =>
      new PrayerReaderHolder(kind, args, () => {
        const { arabicFont, translationFont } = readPrayerLook(book);
        return loadFonts(arabicFont, translationFont);
      }),
  );
  const state = useHolderState(holder);
  const content = state.status === "success" ? state.data : undefined;
  const heldLook = useReaderLook(() => readPrayerLook(book), {
    sections: prayerFontSections(book),
    arabicKind: "supplications",
  });
  const { look, readAgain } = heldLook;

  const [favorite] = useState(() => prayerFavorites().state[kind].find(({ id }) => id === args.id));
  useFreshFavorites();
  const recitations = useHolder(() => new PrayerRecitationHolder(args.id));
  const { item, isBarOpen } = useHolderState(recitations);
  const isRecited = useHeldLink() === item?.link && item !== undefined;

  // The holder may have changed the layout for the sake of a passage.
  const readLookOfContent = useEffectEvent(readAgain);
  useEffect(() => {
    if (!content) return;
    readLookOfContent();
    if (hasRecitations) recitations.open(content);
    sendAddView({ pray_id: content.id });
  }, [content, hasRecitations, recitations]);

  return (
    <ReaderScreen
      heading={
        content ? (
          <Banner
            colors={[color, color]}
            tint="#ffffff"
            title={content.title}
            titleSize={content.title.length > 60 ? 13 : 16}
            centerTitle
          />
        ) : (
          state.status !== "error" && <Skeleton height={70} radius={20} />
        )
      }
      onOpenSettings={async () => {
        await pushScreenRoute("PrayerSettingsScreen");
        readAgain();
      }}
      menu={
        <HomeMenu
          entries={[
            {
              label: text("share"),
              icon: "share_freinds",
              disabled: !content,
              onSelect: () =>
                shareTextAndFiles({
                  title: text("share"),
                  body: content!.title,
                  link: buildAppShareLink(`${path}/${content!.id}`),
                }),
            },
          ]}
        />
      }
      hidesPlayer={isRecited}
      tools={
        content ? (
          <PrayerTools kind={kind} content={content} look={heldLook} recitations={recitations} />
        ) : (
          // One that is gone from its book can still leave the favourites.
          favorite && state.status === "error" && <FavoriteTool kind={kind} item={favorite} />
        )
      }
    >
      <LoadedView
        holder={holder}
        // The service's answer for a prayer that must be fetched first.
        errorMessage={
          state.status === "error" && state.statusCode === 408 ? text("connect_to_net") : undefined
        }
        placeholder={<ReaderPlaceholder />}
      >
        {(content) =>
          content.rows.length === 0 ? (
            <EmptyView message={text("no_faraz")} />
          ) : (
            <>
              {hasRecitations && (
                <OutsideFullScreen>
                  <FoldingPlayerBar
                    item={item}
                    isOpen={isBarOpen}
                    onOpenChange={(isOpen) => recitations.openBar(isOpen)}
                  />
                </OutsideFullScreen>
              )}
              <PrayerRows kind={kind} content={content} look={look} />
            </>
          )
        }
      </LoadedView>
    </ReaderScreen>
  );
}

interface PrayerToolsProps {
  kind: PrayerKind;
  content: PrayerReaderContent;
  look: HeldLook<PrayerLook>;
  recitations: PrayerRecitationHolder;
}

/** What can be done with the text that is read. Only prayers are recited. */
function PrayerTools({ kind, content, look, recitations }: PrayerToolsProps) {
  const { id, title } = content;
  return (
    <>
      {kind === "pray" && <ReciterTool recitations={recitations} />}
      <FavoriteTool kind={kind} item={{ id, title }} />
      <LookTools
        look={look}
        translation={{ key: "PRAYER_SHOW_TRANSLATE" }}
        exegesis={readers[kind].hasExegesis ? { key: "PRAYER_SHOW_TAFSIR" } : undefined}
      />
      {kind === "pray" && <PlayTool recitations={recitations} />}
    </>
  );
}

function FavoriteTool({ kind, item }: { kind: PrayerKind; item: PrayerListItem }) {
  const { isFavorite, toggle } = usePrayerFavorite(kind, item);
  return (
    <ToolButton
      icon={isFavorite ? "bookmark_fill" : "bookmark"}
      label={text("favorite")}
      active={isFavorite}
      onPress={toggle}
    />
  );
}

/** Grey for a prayer that nobody recites. */
function ReciterTool({ recitations }: { recitations: PrayerRecitationHolder }) {
  const list = useHolderState(recitations.list);
  const isRecitedByNobody = list.status === "success" && list.data.length === 0;
  return (
    <ToolButton
      icon="user_outline"
      label={text("select_reciter")}
      color={isRecitedByNobody ? "var(--secondary-text)" : undefined}
      onPress={() => showReciterSheet(recitations)}
    />
  );
}

function PlayTool({ recitations }: { recitations: PrayerRecitationHolder }) {
  const { item } = useHolderState(recitations);
  return (
    <RoundPlayButton
      item={item}
      onPress={item ? undefined : () => showToastMessage(text("no_supplication"))}
    />
  );
}

export const PrayerDetailsScreen = ({ args }: ScreenProps) => <PrayerReaderScreen kind="pray" args={args} />;
export const MafatihDetailsScreen = ({ args }: ScreenProps) => (
  <PrayerReaderScreen kind="mafatih" args={args} />
);
export const SahifehDetailsScreen = ({ args }: ScreenProps) => (
  <PrayerReaderScreen kind="sahifeh" args={args} />
);
export const NahjolDetailsScreen = ({ args }: ScreenProps) => (
  <PrayerReaderScreen kind="nahjol" args={args} />
);
export const SahifehKamelDetailsScreen = ({ args }: ScreenProps) => (
  <PrayerReaderScreen kind="sahifehKamel" args={args} />
);
